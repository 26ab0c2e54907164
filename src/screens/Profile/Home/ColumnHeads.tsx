import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** Over rows that begin with a place and end with a score. */
export const ColumnHeads = ({ of }: { of: 'seasons' | 'users' }) => (
  <View style={styles.row}>
    <TranslatedText translationKey="label_positionAbv" style={styles.place}>
      POS.
    </TranslatedText>
    {of === 'seasons' ? (
      <TranslatedText translationKey="label_progress" style={styles.progress}>
        PROGRESS
      </TranslatedText>
    ) : (
      <TranslatedText translationKey="label_user" style={styles.user}>
        USER
      </TranslatedText>
    )}
    <TranslatedText translationKey="label_score" style={styles.score}>
      SCORE
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, paddingRight: space.xl, paddingBottom: space.xs },
  place: { ...texts.label, width: 90, paddingLeft: space.m },
  progress: { ...texts.label, flex: 1, textAlign: 'right' },
  user: { ...texts.label, flex: 1 },
  score: { ...texts.label, minWidth: 56, textAlign: 'right' },
});
