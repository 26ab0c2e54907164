import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  message: string;
  translationKey: string;
  onRetry: () => void;
}

/** In the place of a list without entries; the next look may find some. */
export function EmptyList({ message, translationKey, onRetry }: Props) {
  return (
    <View style={styles.screen}>
      <View>
        <EmptyMessage translate message={message} messageTranslationKey={translationKey} />
      </View>
      <DebouncedButton onPress={() => onRetry()} style={styles.button}>
        <TranslatedText translationKey="button_tryAgain" style={styles.label}>
          TRY AGAIN
        </TranslatedText>
      </DebouncedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: {
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: colors.lightPurple,
  },
  label: { color: colors.white, ...fontWeightBlack() },
});
