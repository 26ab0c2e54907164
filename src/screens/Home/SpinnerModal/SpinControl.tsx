/*
 * Draws the controls in the wheel's hub. It shows one of five states, and the first that applies
 * wins: spinning, under maintenance, details not loaded, free spin, paid spin. The wheel's state
 * comes from Home's slice, while `isBusy` and the effects of the buttons come from the parent. The
 * timer renders it anew at each tick, so the countdown can give way to the free spin without a new
 * request.
 */
import goldButton from '@assets/images/backgrounds/spinner/gold_button.png';
import silverButton from '@assets/images/backgrounds/spinner/silver_button.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn, ReduceMotion } from 'react-native-reanimated';
import { coinName } from '@/components/ui/coinName';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { scaleIn } from '@/components/ui/entrances';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Spinner } from '@/components/ui/Spinner';
import { useTimer } from '@/components/ui/useTimer';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { isSpinFree } from '../freeSpin';

interface Props {
  /**
   * Selects the look of the gold or the silver wheel, and with it the currency shown beside the
   * price.
   */
  isGold: boolean;
  /**
   * Outranks all other states: while it is true, there is no button to press.
   */
  isBusy: boolean;
  /**
   * Offered just while a spin is free; otherwise `onBuy` takes its place.
   */
  onSpin: () => void;
  onBuy: () => void;
  /**
   * For the button that appears when the details are missing and nothing is loading.
   */
  onRetry: () => void;
}

export function SpinControl({ isGold, isBusy, onSpin, onBuy, onRetry }: Props) {
  const { loading, spinDetails, spinner, spinnerAvailable } = useAppSelector(
    ({ screens }) => screens.home.Home,
  );
  // One instant for both the free check and the countdown, so that they agree within a render.
  const now = useTimer().getTime();
  // `MetalButton` repeats these two colors for its label, so change them together.
  const ink = { color: isGold ? '#503711' : '#12252B' };

  // Must come first. `SET_SPIN_PRIZE` counts the spin as used as soon as the prize is stored, so
  // the checks below could already switch to the paid spin while the wheel is still turning.
  if (isBusy) {
    return (
      <Animated.View
        entering={FadeIn.duration(500).easing(Easing.ease)}
        style={[styles.spinning, { borderColor: ink.color }]}
      >
        <Spinner size={16} color={colors.lightPurple} />
        <TranslatedText translationKey="label_spinning" style={[styles.label, ink]}>
          SPINNING
        </TranslatedText>
      </Animated.View>
    );
  }
  // Must come before the check for details: when their request fails, the slice notes maintenance,
  // and `id` may be missing as well. In the other order, the retry button would hide this message.
  if (!spinnerAvailable) {
    return (
      <Animated.View entering={scaleIn(500, 500)}>
        <TranslatedText
          translationKey="label_undergoingMainenance"
          adjustsFontSizeToFit
          style={[styles.state, styles.maintenance, ink]}
        >
          UNDERGOING MAINTENANCE
        </TranslatedText>
      </Animated.View>
    );
  }
  // `CLEAR_SPINNER` leaves the `costType` behind, so `id` is what tells whether the details are
  // there.
  if (spinDetails.id === undefined) {
    // This counter is shared with the leaderboard and the user's stats, so their requests bring up
    // the spinner too. `ReduceMotion.Never` on the view below keeps its delayed fade even if the
    // system asks for less motion.
    if (loading > 0) return <Spinner size={24} />;
    // Fade in late, or the button would flash up before the first request is sent, while `loading` is still 0.
    return (
      <Animated.View entering={FadeIn.delay(500).reduceMotion(ReduceMotion.Never)}>
        <MetalButton isGold={isGold} label={t('button_tryAgain', 'TRY AGAIN')} onPress={onRetry} />
      </Animated.View>
    );
  }
  // Comes before the paid spin, so that nobody is offered a price while a spin is free.
  if (isSpinFree(spinner, now)) {
    return (
      <>
        <View style={styles.stateLine}>
          <TranslatedText
            translationKey="label_freeSpinAvailable"
            multiline
            allowFontScaling={false}
            style={[styles.state, ink]}
          >
            FREE SPIN AVAILABLE
          </TranslatedText>
        </View>
        <MetalButton isGold={isGold} label={t('button_spinTheWheel', 'SPIN THE WHEEL')} onPress={onSpin} />
      </>
    );
  }
  // The check of `id` above has made sure that the details, and with them the price, have been
  // loaded. The coin's picture gets a spoken name, because the price beside it is a bare number.
  return (
    <>
      <View style={styles.stateLine}>
        <PrintedText style={[styles.state, ink]}>
          {t('label_freeSpinInSeconds', 'FREE SPIN IN')}{' '}
          {formatCountdown(Date.parse(spinner.nextSpin ?? ''), { from: now })}
        </PrintedText>
      </View>
      <MetalButton isGold={isGold} label={t('button_buyASpin', 'BUY A SPIN')} onPress={onBuy}>
        <PlatformImage
          source={isGold ? nuvcoinIcon : nuvtokenIcon}
          accessibilityLabel={coinName(isGold ? 'deruduvi' : 'silvercoins')}
          contentFit="contain"
          style={styles.coin}
        />
        <Text style={[styles.label, ink]}>{spinDetails.cost}</Text>
      </MetalButton>
    </>
  );
}

interface ButtonProps {
  isGold: boolean;
  label: string;
  onPress: () => void;
  /**
   * Drawn after the label, such as the coin and the price of a paid spin.
   */
  children?: ReactNode;
}

/**
 * The picture comes first, so the label and the children are drawn on top of it. It is stretched
 * to the button's size, because a long label can make the button wider than its minimum of 220
 * points.
 */
const MetalButton = ({ isGold, label, onPress, children }: ButtonProps) => (
  <DebouncedButton onPress={onPress} style={styles.button}>
    <PlatformImage
      source={isGold ? goldButton : silverButton}
      contentFit="fill"
      style={StyleSheet.absoluteFill}
    />
    <Text style={[styles.label, { color: isGold ? '#503711' : '#12252B' }]}>{label}</Text>
    {children}
  </DebouncedButton>
);

/**
 * The height of `stateLine` equals the line height of `state`, so the button below stays in place
 * whether the text takes one line or two. Change both together.
 */
const styles = StyleSheet.create({
  state: {
    ...fontWeightBlack(),
    maxWidth: 350,
    flexShrink: 0,
    fontSize: 24,
    lineHeight: 28,
    textAlign: 'center',
  },
  // If the text takes two lines, it grows upward, where the wheel's hub has room for it.
  stateLine: { height: 28, justifyContent: 'flex-end' },
  // Small enough for one line: a second one would reach the dark edge of the wheel's hub.
  maintenance: { fontSize: 21 },
  spinning: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.page,
    borderWidth: 2,
    borderRadius: corner.round,
  },
  button: {
    minWidth: 220,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    marginTop: space.s,
    paddingHorizontal: space.page,
  },
  label: texts.figure,
  coin: { width: 16, height: 16 },
});
