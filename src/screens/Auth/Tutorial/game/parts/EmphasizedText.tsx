/*
 * Shows a tutorial text with the first occurrence of a given word in heavy white type.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { tutorialTextStyles } from '../../parts/tutorialTextStyles';
import type { TutorialText } from '../../script';

/** Translations without the word have no highlight. */
export function EmphasizedText({ text: { key, text }, word }: { text: TutorialText; word: string }) {
  // With the word "win", "You win if they win" gives "You " and [" if they ", ""]. The first gap
  // is highlighted, and `join` puts later occurrences back as plain text.
  const [before, ...after] = (key ? t(key, text) : text).split(word);
  return (
    <Text style={tutorialTextStyles.text}>
      {before}
      {after.length > 0 && <Text style={styles.word}>{word}</Text>}
      {after.join(word)}
    </Text>
  );
}

const styles = StyleSheet.create({ word: { ...fontWeightBlack(), color: colors.white } });
