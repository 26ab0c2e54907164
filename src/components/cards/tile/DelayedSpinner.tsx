import { useEffect, useState } from 'react';
import { Spinner } from '@/components/ui/Spinner';
import { colors } from '@/theme/colors';

/** Milliseconds until the spinner appears. Most images load sooner, and needless spinners slow down scrolling. */
const DELAY = 300;

export function DelayedSpinner() {
  const [isLate, setIsLate] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), DELAY);
    return () => clearTimeout(timer);
  }, []);

  return isLate && <Spinner size={30} color={colors.lighterPurple} />;
}
