import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/theme/Text';
import { formatCountdown } from './formatCountdown';
import { useTimer } from './useTimer';

interface Props {
  /** When the countdown ends, as a date string from the service. */
  dateTime: string;
  /** 'hours' shows "50:07:03". 'days' shows "3 DAYS", and hours on the last day. 'minutes' shows "07:03". */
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
