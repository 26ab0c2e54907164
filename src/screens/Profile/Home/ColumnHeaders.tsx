import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  of: 'seasons' | 'users';
  /** Set this if the rows hide the users' circuit badges: the names then start further left. */
  hidesCircuit?: boolean;
}

export const ColumnHeaders = ({ of, hidesCircuit = false }: Props) => (
  <View style={[styles.row, of === 'users' && styles.overUsers]}>
    <TranslatedText translationKey="label_positionAbv" style={[styles.place, hidesCircuit && styles.narrow]}>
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

// The padding on the right matches the rows' chevrons, so that the headers line up with their columns.
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xs, paddingRight: 28, paddingBottom: space.xs },
  overUsers: { paddingRight: 22 },
  place: { ...texts.label, width: 94, paddingLeft: space.m, textAlign: 'left' },
  narrow: { width: 70 },
  progress: { ...texts.label, flex: 1, textAlign: 'right' },
  user: { ...texts.label, flex: 1, textAlign: 'left' },
  score: { ...texts.label, minWidth: 60, textAlign: 'right' },
});
