import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { PrintedText } from '@/theme/Text';

interface Props {
  /** Whole; may be below 0. */
  value: number;
  /** Milliseconds until it begins. */
  delay?: number;
  format?: (count: number) => string;
  style?: StyleProp<TextStyle>;
}

const LENGTH = 900;
const STEP = 40;

/** A number that counts from 0 to its value, slower towards the end. Screen readers get the value at once. */
export function CountUp({ value, delay = 0, format = String, style }: Props) {
  const [count, setCount] = useState(0);
  useEffect(() => {
    const begin = Date.now() + delay;
    const timer = setInterval(() => {
      const part = Math.min(Math.max((Date.now() - begin) / LENGTH, 0), 1);
      setCount(Math.round(value * (1 - (1 - part) ** 3)));
      if (part === 1) clearInterval(timer);
    }, STEP);
    return () => clearInterval(timer);
  }, [value, delay]);
  return (
    <PrintedText accessibilityLabel={format(value)} style={style}>
      {format(count)}
    </PrintedText>
  );
}
