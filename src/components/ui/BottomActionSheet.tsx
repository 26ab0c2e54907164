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
  /** A text, or any element if `text` is false. */
  message?: ReactNode;
  messageTranslationKey?: string;
  text?: boolean;
  children?: ReactNode;
  /** Each needs a different `label`. */
  actions?: SheetAction[];
  /** Adds a CANCEL button before the others. */
  onCancel?: () => void;
  /**
   * Set this while the confirmed request is running. It can't be canceled any more, so the button says CLOSE instead.
   */
  isSending?: boolean;
  /**
   * Called when the user goes back. By default, `onCancel`. Without either, the user has to choose one of the
   * `actions`.
   */
  onBack?: () => void;
}

/** A sheet that asks the user to confirm something. Its buttons don't close it: their handlers have to do that. */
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

/** For a `message` element in a sheet whose `text` is false. */
export const dialogMessageStyle = StyleSheet.create({ message: { textAlign: 'center' } });

const styles = StyleSheet.create({
  // If the message scrolls, it shrinks instead of pushing the buttons off the screen.
  content: { flexShrink: 1, paddingHorizontal: space.page },
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  actions: { flexDirection: 'row', marginTop: 20 },
});
