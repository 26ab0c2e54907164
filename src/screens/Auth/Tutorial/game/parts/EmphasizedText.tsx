import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { tutorialTexts } from '../../parts/tutorialTexts';
import type { TutorialText } from '../../script';

/** A sentence with one word that stands out, in every language that keeps this word. */
export function EmphasizedText({ of: { key, text }, word }: { of: TutorialText; word: string }) {
  const [before, ...after] = (key ? t(key, text) : text).split(word);
  return (
    <Text style={tutorialTexts.text}>
      {before}
      {after.length > 0 && <Text style={styles.word}>{word}</Text>}
      {after.join(word)}
    </Text>
  );
}

const styles = StyleSheet.create({ word: { ...fontWeightBlack(), color: colors.white } });
