/*
 * Shows how trading one item changes the score of the user and of the other user, each with a
 * label and, where it applies, a "need" badge. The caller has already sorted the changes into
 * `yours` and `theirs`, so nothing here depends on the trade's direction. `Figure` turns the three
 * forms of a change into the states of `ScoreFigure`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { ShownChange } from './getScoreChange';
import { ScoreFigure } from './ScoreFigure';

interface Props {
  yours: ShownChange;
  theirs: ShownChange;
  theirLabel: string;
  theirLabelTranslationKey: string;
}

export function ImpactFigures({ yours, theirs, theirLabel, theirLabelTranslationKey }: Props) {
  return (
    <View style={styles.figures}>
      <TranslatedText translationKey="label_scoreChange" style={styles.label}>
        YOUR SCORE CHANGE
      </TranslatedText>
      <View style={styles.line}>
        <Figure change={yours} />
        {needs(yours) && (
          <TranslatedText translationKey="label_youNeed" style={[styles.need, styles.youNeed]}>
            YOU NEED
          </TranslatedText>
        )}
      </View>
      <TranslatedText translationKey={theirLabelTranslationKey} style={styles.label}>
        {theirLabel}
      </TranslatedText>
      <View style={styles.line}>
        <Figure change={theirs} />
        {needs(theirs) && (
          <TranslatedText translationKey="label_theyNeed" style={[styles.need, styles.theyNeed]}>
            THEY NEED
          </TranslatedText>
        )}
      </View>
    </View>
  );
}

/**
 * A change can also be undefined or the string 'unknown'. Neither says anything about need, so no
 * badge shows until the copies are loaded.
 */
const needs = (change: ShownChange) => typeof change === 'object' && change.needs;

/**
 * While a change is loading, a faint 0 holds its place. For an unknown one, the 0 that is passed
 * on never shows, because `ScoreFigure` draws a question mark instead.
 */
const Figure = ({ change }: { change: ShownChange }) =>
  change === 'unknown' ? (
    <ScoreFigure change={0} state="unknown" />
  ) : (
    <ScoreFigure change={change?.change ?? 0} state={change ? 'complete' : 'incomplete'} />
  );

const styles = StyleSheet.create({
  figures: { alignItems: 'flex-start' },
  label: { ...texts.label, marginTop: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  need: {
    ...fontNumberBold(),
    paddingHorizontal: 7,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: corner.round,
    color: colors.white,
    fontSize: 9,
    lineHeight: 18,
  },
  youNeed: { borderColor: colors.darkGreen, backgroundColor: colors.darkGreen50 },
  theyNeed: { borderColor: colors.darkPink, backgroundColor: colors.darkPink50 },
});
