/*
 * Draws the wheel's shortcut, which either offers a free spin or counts down to the next one. At
 * each tick of the timer, `isSpinFree` compares the stored spinner state with the current time.
 * Its result selects the label, the background, the colors and one of two endless animations, so
 * the button can change over between two requests.
 */
import freeBackground from '@assets/images/backgrounds/newspinnerBG2.png';
import wheelIcon from '@assets/images/icons/wheel_icon.png';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useTimer } from '@/components/ui/useTimer';
import { useAppSelector } from '@/core/store';
import { openSpinner } from '@/routes/home';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { isSpinFree } from '../../freeSpin';
import { shortcutStyles } from './ShortcutButton';

/**
 * For the icon and the label on top of the free spin's background picture.
 */
const DARK = '#12252B';

export function WheelButton({ componentId }: { componentId: string }) {
  const { width } = useWindowDimensions();
  const state = useAppSelector(({ screens }) => screens.home.Home.spinner);
  // The check and the countdown share this instant, so they can't contradict each other within one
  // render.
  const now = useTimer().getTime();
  const isFree = isSpinFree(state, now);
  // Keep this apart from the countdown: then React Compiler memoizes it, and it isn't translated again every second.
  const free = t('button_freeSpin', 'FREE SPIN!');
  // The space in front of the countdown separates it from the words that the accessibility label
  // puts before it.
  const label = isFree ? free : ` ${formatCountdown(Date.parse(state.nextSpin ?? ''), { from: now })}`;
  const side = width / 24;

  // The `key` on the animated view changes with the state, so the view is mounted anew and the
  // other animation starts from its beginning instead of taking over a half-turned icon.
  return (
    <DebouncedButton
      accessibilityLabel={isFree ? label : `${t('label_freeSpinInSeconds', 'FREE SPIN IN')}${label}`}
      testID="WHEEL_BUTTON"
      onPress={() => openSpinner(componentId)}
      style={[shortcutStyles.box, styles.box]}
    >
      {isFree && <PlatformImage source={freeBackground} contentFit="cover" style={StyleSheet.absoluteFill} />}
      <Animated.View key={isFree ? 'free' : 'waiting'} style={isFree ? fastSpins : slowSpin}>
        <PlatformImage
          source={wheelIcon}
          contentFit="contain"
          tintColor={isFree ? DARK : colors.darkPink}
          style={{ width: side, height: side }}
        />
      </Animated.View>
      <Text style={[shortcutStyles.label, styles.label, isFree && styles.freeLabel]}>{label}</Text>
    </DebouncedButton>
  );
}

/**
 * One turn in ten seconds. The linear timing keeps the speed constant across the repeat, where 360
 * degrees looks the same as the start.
 */
const slowSpin = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 10_000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

/** Three quick turns, then five seconds of rest. */
const fastSpins = {
  animationName: {
    '0%': { transform: [{ rotate: '0deg' }], animationTimingFunction: 'ease-out' },
    '23%': { transform: [{ rotate: '1080deg' }] },
    '100%': { transform: [{ rotate: '1080deg' }] },
  },
  animationDuration: 6500,
  animationIterationCount: 'infinite',
} as const;

/**
 * Clipping keeps the background picture within the rounded corners. Digits of equal width keep the
 * button from changing size with each second of the countdown.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  label: { fontVariant: ['tabular-nums'] },
  freeLabel: { color: DARK },
});
