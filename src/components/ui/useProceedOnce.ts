import { useEffect, useRef, useState } from 'react';

/** Milliseconds that the next screen may take to cover this one. */
const COVERING = 1000;

/**
 * For a screen of the opening that leads on to the next one and is never seen again. It stays in the stack,
 * so once it `isCovered` it should draw nothing: packs are opened one after another, and each film would hold
 * a decoder.
 */
export function useProceedOnce() {
  const [stage, setStage] = useState<'here' | 'left' | 'covered'>('here');
  const hasLeft = useRef(false);

  useEffect(() => {
    if (stage !== 'left') return;
    const timer = setTimeout(() => setStage('covered'), COVERING);
    return () => clearTimeout(timer);
  }, [stage]);

  /** However often it is called, the next screen is shown once. */
  const proceed = (showNext: () => void) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setStage('left');
    showNext();
  };
  return { isHere: stage === 'here', isCovered: stage === 'covered', proceed };
}
