import { useEffect, useState } from 'react';
import { Spinner } from '@/components/ui/Spinner';
import { colors } from '@/theme/colors';

/** Most pictures are there sooner. Starting a spinner for each would slow down a list that scrolls fast. */
const PATIENCE = 300;

/** The quiet spinner of a tile whose picture takes its time. */
export function LateSpinner() {
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  return isLate && <Spinner size={30} color={colors.lighterPurple} />;
}
