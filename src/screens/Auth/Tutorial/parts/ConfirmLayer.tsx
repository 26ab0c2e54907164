/*
 * Asks a question in a bottom sheet, then replaces it with a success animation and reports back
 * when that is over. `isConfirmed` drives both what is drawn and the timer.
 */
import success from '@assets/animations/success.json';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useTimeout } from '@/components/ui/useTimeout';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import type { TutorialQuestion } from '../script';

interface Props extends TutorialQuestion {
  /**
   * Called at the moment of the press, about two seconds before `onDone`.
   */
  onConfirm?: () => void;
  /** Called after the success animation. */
  onDone: () => void;
}

const SUCCESS_DURATION = 2000;

export function ConfirmLayer({ title, message, button, onConfirm, onDone }: Props) {
  // Never goes back to false, so asking again takes a newly mounted layer.
  const [isConfirmed, setIsConfirmed] = useState(false);
  // Has to stay above the early return, since React needs the same hooks in each render. The timer
  // waits until `isConfirmed` is true.
  useTimeout(isConfirmed, onDone, SUCCESS_DURATION);

  if (isConfirmed) {
    return (
      <View style={styles.layer}>
        <VectorAnimation source={success} style={styles.success} />
      </View>
    );
  }
  // Confirming removes the sheet and its button on the next render, which leaves nothing to press
  // twice.
  const confirm = () => {
    setIsConfirmed(true);
    onConfirm?.();
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <BottomActionSheet
        title={title.text}
        titleTranslationKey={title.key}
        message={message.text}
        messageTranslationKey={message.key}
        actions={[{ label: button.text, translationKey: button.key, primary: true, handlePress: confirm }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transblack70,
  },
  success: { width: 150, height: 150 },
});
