import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { PrintedText } from '@/theme/Text';

interface Props {
  /** A whole number, which can be negative. */
  value: number;
  /** Milliseconds before the counting starts. */
  delay?: number;
  format?: (count: number) => string;
  style?: StyleProp<TextStyle>;
}

/** How long the counting takes, in milliseconds. */
const DURATION = 900;
const INTERVAL = 40;

/** Screen readers read the final value right away. */
export function CountUp({ value, delay = 0, format = String, style }: Props) {
  const [count, setCount] = useState(0);
  useEffect(() => {
    const start = Date.now() + delay;
    const timer = setInterval(() => {
      const progress = Math.min(Math.max((Date.now() - start) / DURATION, 0), 1);
      setCount(Math.round(value * (1 - (1 - progress) ** 3)));
      if (progress === 1) clearInterval(timer);
    }, INTERVAL);
    return () => clearInterval(timer);
  }, [value, delay]);
  return (
    <PrintedText accessibilityLabel={format(value)} style={style}>
      {format(count)}
    </PrintedText>
  );
}
