import chevronIcon from '@assets/images/icons/chevron-right.png';
import rankIcon from '@assets/images/icons/rank_icon.png';
import scoreIcon from '@assets/images/icons/score_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { Figure } from './Figure';

interface Figures {
  rank: string;
  items: string;
  score: string;
}

interface Props {
  /** Absent when they could not be loaded. */
  figures: Figures | undefined;
  /** Leads to the whole board. */
  onPress: () => void;
}

/** Where somebody stands on a leaderboard. */
export function StandingRow({ figures, onPress }: Props) {
  const content = figures ? (
    <>
      <Figure translationKey="label_rank" label="RANK" value={figures.rank} icon={rankIcon} />
      <Figure translationKey="label_items" label="ITEMS" value={figures.items} />
      <Figure translationKey="label_score" label="SCORE" value={figures.score} icon={scoreIcon} />
    </>
  ) : (
    <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.failure}>
      This could not be loaded.
    </TranslatedText>
  );
  return (
    <DebouncedButton onPress={onPress} style={styles.row}>
      {content}
      <View style={styles.more}>
        <PlatformImage source={chevronIcon} contentFit="contain" style={styles.chevron} />
      </View>
    </DebouncedButton>
  );
}

/** The same ground for what stands there until the figures are known. */
export const StandingGround = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: corner.card,
    backgroundColor: colors.darkPurple,
  },
  failure: { ...texts.body, flex: 1 },
  more: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  chevron: { width: 12, height: 12, tintColor: colors.inactive },
});
