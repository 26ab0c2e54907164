import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/ui/Spinner';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export function LevelingCard({ width }: { width: number }) {
  return (
    <View style={[styles.box, { width, height: 1.5 * width }]}>
      <Spinner size={20} />
      <TranslatedText translationKey="label_upgrading" allowFontScaling={false} style={styles.word}>
        Upgrading
      </TranslatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: corner.badge,
    backgroundColor: colors.black,
  },
  word: { ...texts.label, color: colors.white },
});
