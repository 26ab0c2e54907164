/*
 * Renders one pressable panel with three numbers, or a failure text in their place, and exports
 * the same panel empty for the time before the numbers arrive. The parent passes finished strings,
 * so nothing is calculated or formatted here. Both exports take their panel style from
 * `styles.row`, which keeps loading and loaded states alike in padding, color and minimum height.
 */
import rankIcon from '@assets/images/icons/rank_icon.png';
import scoreIcon from '@assets/images/icons/score_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { Panel } from '@/components/ui/Panel';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { Figure } from './Figure';

/**
 * The result of `figuresOf` fits this shape; its extra `share` isn't shown here.
 */
interface Figures {
  rank: string;
  items: string;
  score: string;
}

interface Props {
  /** Undefined if they couldn't be loaded. */
  figures: Figures | undefined;
  /**
   * Belongs to the whole panel, so it also fires while the failure text is shown.
   */
  onPress: () => void;
}

export function StandingRow({ figures, onPress }: Props) {
  // Only a missing object counts as a failure. `figuresOf(undefined)` returns an object full of
  // dashes, so passing its result shows dashes and not this text. To get the text, the parent has
  // to pass undefined itself.
  const content = figures ? (
    <>
      <Figure translationKey="label_rank" label="RANK" value={figures.rank} icon={rankIcon} />
      <Figure translationKey="label_items" label="ITEMS" value={figures.items} />
      <Figure translationKey="label_score" label="SCORE" value={figures.score} icon={scoreIcon} />
    </>
  ) : (
    <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.failure}>
      We couldn’t load this.
    </TranslatedText>
  );
  return (
    <Panel onPress={onPress} style={styles.row}>
      {content}
      <View style={styles.more}>
        <Chevron />
      </View>
    </Panel>
  );
}

/** The panel of `StandingRow`, for the spinner that is shown while the numbers load. */
export const StandingBackground = ({ children }: { children: ReactNode }) => (
  <Panel style={[styles.row, styles.waiting]}>{children}</Panel>
);

/**
 * `row` is used by the loaded row and by the waiting panel. Its minimum height of 60 keeps a small
 * spinner from making the panel lower than that.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    gap: 0,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    backgroundColor: colors.darkPurple,
  },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  failure: { ...texts.body, flex: 1 },
  more: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
});
