/*
 * Counts down from 20 seconds in a ring and calls `onEnd` at zero, after which it draws nothing.
 * One effect runs the clock while the screen is visible, and another watches for the end.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '@/components/ui/ProgressRing';
import { useIsCovered, useIsShown } from '@/navigation/navigator';
import { SECOND } from '@/platform/time';
import { colors } from '@/theme/colors';
import { PrintedText } from '@/theme/Text';
import { t } from '@/translations/t';

const TIME_LIMIT = 20;
const LAST_SECONDS = 5;
const SIZE = 64;

/** Pauses while another screen, a dialog or a sheet covers this one. */
export function Countdown({ onEnd }: { onEnd: () => void }) {
  const [seconds, setSeconds] = useState(TIME_LIMIT);
  const isCovered = useIsCovered();
  const isRunning = useIsShown() && !isCovered && seconds > 0;
  // Calls the latest `onEnd` without making it a dependency, so MapBans can pass a new closure on
  // each render and its current bans are used.
  const end = useEffectEvent(onEnd);

  // A pause keeps the seconds left, but the second in progress starts over. At 0, `isRunning`
  // turns false, which stops the timer before it goes negative.
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSeconds((left) => left - 1), SECOND);
    return () => clearInterval(timer);
  }, [isRunning]);

  useEffect(() => {
    if (seconds === 0) end();
  }, [seconds]);

  if (seconds === 0) return null;
  // Turns pink at 5 seconds, when a quarter of the ring is left.
  const color = seconds > LAST_SECONDS ? colors.darkGreen : colors.darkPink;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${seconds} ${t('label_seconds', 'seconds')}`}
      style={styles.clock}
    >
      <ProgressRing
        percentage={(100 * seconds) / TIME_LIMIT}
        size={SIZE}
        width={3}
        color={color}
        trackColor={colors.lightPurple}
      />
      <PrintedText style={styles.seconds}>{seconds}</PrintedText>
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { width: SIZE, height: SIZE, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  seconds: { fontFamily: 'Russo One', fontSize: 32, lineHeight: 38, color: colors.white },
});
