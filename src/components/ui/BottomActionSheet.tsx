import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasHomeIndicator } from '@/platform/device';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightSemiBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { easeOutBack, fadeInUpward } from './entrances';
import { type SheetAction, SheetButton } from './SheetButton';

interface Props {
  title?: string;
  titleTranslationKey?: string;
  /** A text, or with `text` off an element that is drawn as it is. */
  message?: ReactNode;
  messageTranslationKey?: string;
  text?: boolean;
  /** In the order of their buttons; their labels differ. */
  actions?: SheetAction[];
}

const RISE = 100;

/**
 * The whole content of a confirmation overlay. It never closes itself: the handler of an action closes
 * the overlay that shows it.
 */
export function BottomActionSheet({
  title = '',
  titleTranslationKey,
  message = '',
  messageTranslationKey,
  text = true,
  actions = [],
}: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : 'height'} style={styles.screen}>
      <Animated.View entering={FadeIn.duration(300)} style={styles.backdrop} />
      <Animated.View
        entering={fadeInUpward(200, 300)
          .easing(easeOutBack)
          .withInitialValues({ transform: [{ translateY: RISE }] })}
      >
        <View
          role="dialog"
          aria-modal
          accessibilityLabel={title || undefined}
          style={[styles.sheet, { paddingBottom: hasHomeIndicator ? 36 : 20 + bottom }]}
        >
          <TranslatedText translationKey={titleTranslationKey} multiline style={styles.title}>
            {title}
          </TranslatedText>
          {text ? (
            <TranslatedText translationKey={messageTranslationKey} multiline style={styles.message}>
              {message}
            </TranslatedText>
          ) : (
            message
          )}
          <View style={styles.actions}>
            {actions.map((action) => (
              <SheetButton key={action.label} {...action} />
            ))}
          </View>
        </View>
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

/** For the message element of a sheet whose `text` is off. */
export const dialogMessageStyle = StyleSheet.create({ message: { textAlign: 'center' } });

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.transblack90 },
  sheet: {
    width: '100%',
    padding: 20,
    borderTopLeftRadius: hasHomeIndicator ? 30 : 0,
    borderTopRightRadius: hasHomeIndicator ? 30 : 0,
    backgroundColor: colors.darkPurple,
  },
  title: {
    marginBottom: 12,
    color: colors.white,
    fontSize: 20,
    textAlign: 'center',
    ...fontWeightBlack(),
  },
  message: { color: colors.inactive, textAlign: 'center', ...fontWeightSemiBold() },
  actions: { flexDirection: 'row', marginTop: 20 },
});
