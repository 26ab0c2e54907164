/*
 * Shows that a phone number was confirmed, as a series of timed entrances. The badge begins after
 * 250 ms, the heading after 500, the two features after 750 and 1000, and the button after 1250,
 * so they appear from top to bottom. The delays count from mounting, and the screen keeps no
 * state. The button dismisses all modals, not just this one.
 */
import successAnimation from '@assets/animations/success.json';
import badge from '@assets/images/icons/verification_badge.png';
import type { ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { particlesAnimation } from '@/components/ui/particlesAnimation';
import { dismissAllModals } from '@/navigation/navigator';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export default function PhoneVerificationSuccess() {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      <Animated.View style={growing}>
        <Animated.View style={turning}>
          <PlatformImage source={badge} contentFit="contain" style={styles.badge} />
        </Animated.View>
      </Animated.View>
      <Animated.View style={fadeIn(500, 500)}>
        <TranslatedText translationKey="label_phoneConfirmed" role="heading" style={texts.heading}>
          PHONE CONFIRMED
        </TranslatedText>
      </Animated.View>
      <Feature delay={750}>
        <TranslatedText translationKey="label_trading" style={texts.heading}>
          TRADING
        </TranslatedText>
      </Feature>
      <Feature delay={1000}>
        <TranslatedText translationKey="label_marketplace" style={texts.heading}>
          MARKETPLACE
        </TranslatedText>
      </Feature>
      {Platform.OS === 'ios' && (
        <VectorAnimation source={particlesAnimation} fit="cover" style={styles.particles} />
      )}
      <Animated.View style={[styles.wide, fadeIn(500, 1250)]}>
        <PillButton look="success" size="large" label="CONTINUE" onPress={() => void dismissAllModals()} />
      </Animated.View>
    </ScrollView>
  );
}

/**
 * The delay goes to fadeIn as its second argument, so rows that look the same can appear one after
 * the other.
 */
const Feature = ({ delay, children }: { delay: number; children: ReactNode }) => (
  <Animated.View style={[styles.wide, styles.feature, fadeIn(500, delay)]}>
    <VectorAnimation source={successAnimation} style={styles.tick} />
    {children}
  </Animated.View>
);

/**
 * Scaling has its own view around the turning one, because both set transform but last 750 and 500
 * ms.
 */
const growing = {
  animationName: { from: { transform: [{ scale: 0.2 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: 750,
  animationDelay: 250,
  animationFillMode: 'backwards',
} as const;

/**
 * The backwards fill applies opacity 0 during the 250 ms delay. Without it, the badge would be
 * visible before it starts to turn. The turn ends at 750 ms, while the growth goes on until 1000
 * ms.
 */
const turning = {
  animationName: {
    from: { opacity: 0, transform: [{ rotateY: '180deg' }] },
    to: { opacity: 1, transform: [{ rotateY: '0deg' }] },
  },
  animationDuration: 500,
  animationDelay: 250,
  animationFillMode: 'backwards',
} as const;

/**
 * flexGrow lets the page fill a tall screen, so its content is centered, and still scroll on a
 * short one.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.darkPurple },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.page, padding: space.page },
  badge: { width: 100, height: 100 },
  wide: { alignSelf: 'stretch' },
  feature: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.m,
    paddingHorizontal: space.page,
    borderRadius: corner.round,
    backgroundColor: colors.darkerPurple,
  },
  tick: { width: 20, height: 20 },
  particles: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
