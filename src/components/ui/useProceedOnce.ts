import { useRef, useState } from 'react';
import { useTimeout } from './useTimeout';

/** How long the next screen may take to cover this one, in milliseconds. */
const TRANSITION_TIME = 1000;

/**
 * For a screen that opens the next one and is never seen again, such as the video of a pack that is being opened. The
 * screen may stay in the stack, so remove videos once it `isCovered`, or each would keep using a decoder.
 */
export function useProceedOnce() {
  const [stage, setStage] = useState<'here' | 'left' | 'covered'>('here');
  const hasLeft = useRef(false);

  useTimeout(stage === 'left', () => setStage('covered'), TRANSITION_TIME);

  const proceed = (showNext: () => void) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setStage('left');
    showNext();
  };
  return {
    /** True until `proceed` is called. */
    isHere: stage === 'here',
    isCovered: stage === 'covered',
    proceed,
  };
}
