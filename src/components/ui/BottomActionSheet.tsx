import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontWeightSemiBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { BottomSheet } from './BottomSheet';
import { type SheetAction, SheetButton } from './SheetButton';

interface Props {
  title?: string;
  titleTranslationKey?: string;
  /** A text, or with `text` off an element that is drawn as it is. */
  message?: ReactNode;
  messageTranslationKey?: string;
  text?: boolean;
  /** Under the message, such as a price. */
  children?: ReactNode;
  /** In the order of their buttons; their labels differ. */
  actions?: SheetAction[];
  /** Puts a CANCEL button before the others; "back" does the same. */
  onCancel?: () => void;
  /** What was confirmed is under way, and nothing stops it: the button says CLOSE then. */
  isSending?: boolean;
  /** What "back" does in a sheet without that button. Without either the question must be answered. */
  onBack?: () => void;
}

/**
 * The whole content of a confirmation overlay. It never closes itself: the handler of an action closes
 * the overlay that shows it.
 */
export function BottomActionSheet({
  title,
  titleTranslationKey,
  message = '',
  messageTranslationKey,
  text = true,
  children,
  actions = [],
  onCancel,
  isSending = false,
  onBack = onCancel,
}: Props) {
  return (
    <BottomSheet title={title} titleTranslationKey={titleTranslationKey} onBack={onBack}>
      <View style={styles.content}>
        {text ? (
          <TranslatedText translationKey={messageTranslationKey} multiline style={styles.message}>
            {message}
          </TranslatedText>
        ) : (
          message
        )}
        {children}
        <View style={styles.actions}>
          {onCancel && <SheetButton {...(isSending ? CLOSE : CANCEL)} handlePress={onCancel} />}
          {actions.map((action) => (
            <SheetButton key={action.label} {...action} />
          ))}
        </View>
      </View>
    </BottomSheet>
  );
}

const CANCEL = { label: 'CANCEL' };
const CLOSE = { label: 'CLOSE', translationKey: 'button_close' };

/** For the message element of a sheet whose `text` is off. */
export const dialogMessageStyle = StyleSheet.create({ message: { textAlign: 'center' } });

const styles = StyleSheet.create({
  // A message that scrolls makes room for the buttons.
  content: { flexShrink: 1, paddingHorizontal: space.page },
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  actions: { flexDirection: 'row', marginTop: 20 },
});
