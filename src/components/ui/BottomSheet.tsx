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
  /** Draws a close button, which runs this; "back" does the same. */
  onClose?: () => void;
  /** What "back" does where the content has its own way out. With neither the sheet stays until it is answered. */
  onBack?: () => void;
  /** From edge to edge. What may be long lies in a `ScrollView`. */
  children: ReactNode;
}

/** How far the rising sheet shoots beyond its place. */
const OVERSHOOT = 12;
/** Milliseconds in which the veil comes, and after it the sheet. */
const VEIL = 300;
const RISE = 200;

/** The whole content of an overlay that rises from the lower edge. Whoever shows the overlay also dismisses it. */
export function BottomSheet({ title = '', titleTranslationKey, onClose, onBack = onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  useBack(() => {
    onBack?.();
    return true;
  });
  useEffect(() => guardOpeningSheet(VEIL + RISE), []);
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      style={[styles.screen, { paddingTop: top + space.xl }]}
    >
      <Animated.View style={[styles.veil, appear]} />
      <Animated.View
        role="dialog"
        aria-modal
        onAccessibilityEscape={onBack}
        accessibilityLabel={(titleTranslationKey ? t(titleTranslationKey, title) : title) || undefined}
        style={[styles.sheet, { paddingBottom: OVERSHOOT + (hasHomeIndicator ? 36 : 20 + bottom) }, rise]}
      >
        <View style={styles.head}>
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

// By style, not by `entering`, which hides fields at first: then they couldn't be focused at once.
const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: VEIL,
  animationFillMode: 'backwards',
} as const;

const rise = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 100 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: RISE,
  animationDelay: VEIL,
  animationTimingFunction: cubicBezier(0.175, 0.885, 0.32, 1.275),
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.transblack90 },
  sheet: {
    flexShrink: 1,
    marginBottom: -OVERSHOOT,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.darkPurple,
  },
  head: { paddingTop: space.page, paddingHorizontal: space.page, paddingBottom: space.m },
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
