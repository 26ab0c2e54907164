import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/theme/Text';
import { formatCountdown } from './formatCountdown';
import { useTimer } from './useTimer';

interface Props {
  /** A date text of the service. */
  dateTime: string;
  /** "days" counts whole days first; any other value shows minutes and seconds only. */
  format?: 'hours' | 'days' | 'minutes';
  style?: StyleProp<TextStyle>;
}

export function CountdownText({ dateTime, format = 'hours', style }: Props) {
  const countdown = formatCountdown(Date.parse(dateTime), {
    hours: format === 'hours',
    days: format === 'days',
    from: useTimer().getTime(),
  });
  return <Text style={style}>{countdown}</Text>;
}
