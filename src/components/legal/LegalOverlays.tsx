/*
 * Shows a legal text as an overlay that covers the screen and can be scrolled. The two exported
 * overlays differ in text, button label and fade duration, and leave everything else to
 * `LegalOverlay`. The arrow, the button and the back handler share one `close` function, which
 * dismisses the overlay by its `componentId`. Nothing is reported to the screen below, so that
 * screen can't learn from here which of them was used.
 */
import logo from '@assets/images/logos/nuvra.png';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackCircle } from '@/components/ui/BackCircle';
import { fadeIn, riseIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissOverlay, useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { LegalText } from './LegalText';
import { PRIVACY_OVERLAY, TERMS_OVERLAY } from './texts';

/* The "I AGREE" button only closes the text. */

export const PrivacyPolicyOverlay = ({
  componentId,
  buttonLabel,
}: ShownScreenProps<'nuvra.auth.onboarding.privacyPolicy'>) => (
  <LegalOverlay componentId={componentId} text={PRIVACY_OVERLAY} buttonLabel={buttonLabel} fadesFor={250} />
);

/**
 * Takes no `buttonLabel`, so its button has the default label.
 */
export const TermsConditionsOverlay = ({
  componentId,
}: ShownScreenProps<'nuvra.auth.onboarding.termsAndConditions'>) => (
  <LegalOverlay componentId={componentId} text={TERMS_OVERLAY} fadesFor={400} />
);

interface Props {
  componentId: string;
  text: string;
  /**
   * Undefined leads to "I AGREE", also when `PrivacyPolicyOverlay` passes on a label that it
   * didn't get.
   */
  buttonLabel?: string;
  /** Duration of the fade, in milliseconds. */
  fadesFor: number;
}

function LegalOverlay({ componentId, text, buttonLabel = 'I AGREE', fadesFor }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Needs the `componentId` of this very overlay, since that tells the navigator what to dismiss.
  const close = () => dismissOverlay(componentId);
  // Sends the phone's back button down the same path as the arrow and the button.
  useBack(() => {
    close();
    return true;
  });
  // The safe-area insets are padding of the scrolled content, not of the screen. The text can
  // therefore pass behind the status bar while scrolling, yet starts and ends clear of the insets:
  // an inset of 47 at the top gives a padding of 57. The screen fades in as a whole while the
  // content has an entrance of its own.
  return (
    <Animated.View style={[styles.screen, fadeIn(fadesFor)]}>
      <ScrollView contentContainerStyle={{ paddingTop: top + 10, paddingBottom: bottom + space.page }}>
        <Animated.View style={[styles.content, riseIn(400, 200)]}>
          <BackCircle onPress={close} style={styles.back} />
          <PlatformImage source={logo} contentFit="contain" style={styles.logo} />
          <LegalText isOverlay text={text} />
          <PillButton look="success" size="large" label={buttonLabel} onPress={close} style={styles.button} />
        </Animated.View>
      </ScrollView>
    </Animated.View>
  );
}

/**
 * `screen` needs its opaque-looking background color because the overlay lies on top of another
 * screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkPurple },
  content: { paddingHorizontal: space.page },
  back: { alignSelf: 'flex-start' },
  logo: { alignSelf: 'center', width: 56, height: 56, marginBottom: space.page },
  button: { marginTop: space.xl },
});
