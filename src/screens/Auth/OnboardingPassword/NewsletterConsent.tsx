/*
 * Draws a checkbox with the newsletter text beside it. The whole row is the button, so pressing
 * the text toggles it too, and the parent holds the value.
 */
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  isOn: boolean;
  /**
   * Receives no value: the parent has to flip isOn itself, or the box stays as it is.
   */
  onToggle: () => void;
}

export function NewsletterConsent({ isOn, onToggle }: Props) {
  return (
    <DebouncedButton
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isOn }}
      aria-checked={isOn}
      onPress={onToggle}
      style={styles.row}
    >
      <View style={[styles.box, isOn && styles.on]}>{isOn && <Text style={styles.tick}>✓</Text>}</View>
      <TranslatedText translationKey="onboardingLabel_RecieveEmails" multiline style={styles.text}>
        I'd like to receive the latest news, promotional offers, and transactional emails from Nuvra.
      </TranslatedText>
    </DebouncedButton>
  );
}

/**
 * The "on" style follows "box" in the style array, so its colors win when checked. The flex of the
 * text gives it the width left beside the 24-wide box, where long text wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 6,
    borderColor: colors.inactive60,
    backgroundColor: colors.darkerPurple,
  },
  on: { borderColor: colors.darkPink, backgroundColor: colors.darkPink },
  tick: { ...texts.name, lineHeight: 18 },
  text: { ...texts.note, flex: 1 },
});
