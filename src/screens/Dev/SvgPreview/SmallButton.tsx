import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  label: string;
  onPress: () => void;
}

export function SmallButton({ label, onPress }: Props) {
  return (
    <DebouncedButton accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <TranslatedText style={styles.text}>{label}</TranslatedText>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 24,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.transparent,
    overflow: 'hidden',
  },
  text: { ...fontNumberBold(), fontSize: 12, color: colors.white, textAlign: 'center' },
});
