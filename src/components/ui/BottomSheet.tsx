import closeIcon from '@assets/images/icons/close_icon.png';
import { type ReactNode, useEffect } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBack } from '@/navigation/navigator';
import { hasHomeIndicator } from '@/platform/device';
import { guardOpeningSheet } from '@/platform/repeatedTaps';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { PlatformImage } from './PlatformImage';

interface Props {
  title?: string;
  titleTranslationKey?: string;
  /** Adds a close button that calls this. Going back calls this too. */
  onClose?: () => void;
  /**
   * Called when the user goes back. Use it instead of `onClose` if the content has its own button for closing the
   * sheet. Without either, the user can't go back.
   */
  onBack?: () => void;
  /** Reaches from edge to edge. Put content that may be too long for the screen into a `ScrollView`. */
  children: ReactNode;
}

/**
 * When the sheet slides in, it moves slightly beyond its final position. So it is taller by this many points, or a gap
 * would appear below it.
 */
const OVERSHOOT = 12;
/** How long the backdrop fades in, in milliseconds. The sheet slides in after that. */
const FADE_DURATION = 300;
const SLIDE_DURATION = 200;

/** A sheet that slides in from the bottom of the screen. It doesn't close itself: its handlers have to do that. */
export function BottomSheet({ title = '', titleTranslationKey, onClose, onBack = onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  useBack(() => {
    onBack?.();
    return true;
  });
  useEffect(() => guardOpeningSheet(FADE_DURATION + SLIDE_DURATION), []);
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      style={[styles.screen, { paddingTop: top + space.xl }]}
    >
      <Animated.View style={[styles.backdrop, fadeIn]} />
      <Animated.View
        role="dialog"
        aria-modal
        onAccessibilityEscape={onBack}
        accessibilityLabel={(titleTranslationKey ? t(titleTranslationKey, title) : title) || undefined}
        style={[styles.sheet, { paddingBottom: OVERSHOOT + (hasHomeIndicator ? 36 : 20 + bottom) }, slideIn]}
      >
        <View style={styles.header}>
          <TranslatedText
            role="heading"
            translationKey={titleTranslationKey}
            multiline
            style={[styles.title, onClose && styles.titleBesideButton]}
          >
            {title}
          </TranslatedText>
          {onClose && (
            <DebouncedButton
              accessibilityLabel={t('label_close', 'Close')}
              onPress={onClose}
              style={styles.close}
            >
              <PlatformImage source={closeIcon} tintColor={colors.inactive} style={styles.closeIcon} />
            </DebouncedButton>
          )}
        </View>
        {children}
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

const fadeIn = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: FADE_DURATION,
  animationFillMode: 'backwards',
} as const;

// Not `entering`: that hides the sheet at first, so in browsers, a text field in it couldn't get the focus.
const slideIn = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 100 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: SLIDE_DURATION,
  animationDelay: FADE_DURATION,
  animationTimingFunction: cubicBezier(0.175, 0.885, 0.32, 1.275),
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.transblack90 },
  sheet: {
    flexShrink: 1,
    marginBottom: -OVERSHOOT,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.darkPurple,
  },
  header: { paddingTop: space.page, paddingHorizontal: space.page, paddingBottom: space.m },
  title: { ...fontWeightBlack(), fontSize: 20, lineHeight: 26, color: colors.white, textAlign: 'center' },
  titleBesideButton: { marginHorizontal: 32 },
  close: {
    position: 'absolute',
    top: 11,
    right: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeIcon: { width: 24, height: 24 },
});
