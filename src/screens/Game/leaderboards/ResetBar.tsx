/*
 * Shows how long it takes until a leaderboard is reset. ResetBar reads the time from the store and
 * passes it to ResetCountdown, which takes a plain time and so can also be used without a
 * leaderboard.
 */
import { StyleSheet, View } from 'react-native';
import { CountdownText } from '@/components/ui/CountdownText';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { Leaderboards, Period } from './createLeaderboards';

interface Props {
  boards: Leaderboards;
  period: Period;
}

export function ResetBar({ boards, period }: Props) {
  // The selector looks the time up under the store's current category, so the bar follows a change
  // of category without a new prop.
  const resetTime = useAppSelector(boards.readResetTime(period));
  return (
    <View style={styles.bar}>
      <ResetCountdown resetTime={resetTime} format={period === 'month' ? 'days' : 'hours'} />
    </View>
  );
}

interface CountdownProps {
  resetTime: string | undefined;
  format?: 'hours' | 'days';
}

/**
 * While the time is still undefined, the default takes its place, so CountdownText gets a string
 * either way.
 */
export const ResetCountdown = ({ resetTime = '', format }: CountdownProps) => (
  <View style={styles.countdown}>
    <TranslatedText translationKey="label_resetsIn" style={texts.label}>
      RESETS IN
    </TranslatedText>
    <CountdownText dateTime={resetTime} format={format} style={styles.time} />
  </View>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'center', paddingVertical: space.s, backgroundColor: colors.darkPurple },
  countdown: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  time: { ...texts.figure, fontVariant: ['tabular-nums'] },
});
