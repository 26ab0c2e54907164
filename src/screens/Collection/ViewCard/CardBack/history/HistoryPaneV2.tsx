/*
 * Shows the history tab in its translated form: mint number and score, tier and edition badges,
 * the title, then the list of events. It prints the mint number itself and doesn't use
 * `CardIdentity`, so the card's ID doesn't appear. Unlike in the other two history panes, the
 * events keep their translation keys and each entry is a separate rounded box.
 */
import scoreIcon from '@assets/images/icons/leaderboards_icon.png';
import { StyleSheet, View } from 'react-native';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { TierBadge } from '@/components/ui/TierBadge';
import { pointsText } from '@/data/format/points';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { PaneProps } from '../PaneProps';
import { EVENTS } from './events';
import { HistoryList, type HistoryLook } from './HistoryList';

export function HistoryPaneV2({ card }: PaneProps) {
  // A card without a tier gets no tier badge, whereas the edition badge is always there and
  // receives 0 if the number in circulation is missing.
  const { title, treatment, inCirculation } = card.cardTemplate;
  return (
    <View style={styles.pane}>
      <View style={styles.figures}>
        <Text style={styles.mint}>{`${card.mintBatch}${card.mintNumber}`}</Text>
        <PlatformImage source={scoreIcon} contentFit="contain" style={styles.scoreIcon} />
        <Text style={styles.score}>{pointsText(card)}</Text>
      </View>
      <View style={styles.badges}>
        {treatment?.tier && <TierBadge tier={treatment.tier} />}
        <EditionBadge edition={inCirculation ?? 0} />
      </View>
      <Text style={styles.title}>{title}</Text>
      <TranslatedText
        translationKey="label_cardHistory"
        multiline
        accessibilityRole="header"
        style={styles.section}
      >
        Card History
      </TranslatedText>
      <HistoryList history={card.history} look={look} />
    </View>
  );
}

/**
 * The connector bridges the gap between two boxes. Its height and its negative `bottom` both equal
 * the entry's `marginBottom`, so these three values must change together, and its color is that of
 * the boxes, which makes them look joined.
 */
const look: HistoryLook = {
  // Passes events on unchanged, including level-ups, to which `HistoryList` appends the new value.
  eventOf: (type) => EVENTS.get(type),
  link: { translationKey: 'button_viewOnEtherscan', text: 'VIEW ON ETHERSCAN' },
  entry: { marginBottom: space.m, borderRadius: corner.inner, backgroundColor: colors.darkermorePurple },
  connector: {
    left: 30,
    width: 4,
    bottom: -space.m,
    height: space.m,
    backgroundColor: colors.darkermorePurple,
  },
  badge: { borderWidth: 1, borderColor: colors.transwhite10, backgroundColor: colors.darkerPurple },
};

/**
 * `flex: 1` on `mint` takes up the free width and pushes the icon and score to the right edge.
 */
const styles = StyleSheet.create({
  pane: { paddingVertical: space.m, paddingHorizontal: space.l },
  figures: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  mint: { ...texts.largeFigure, flex: 1 },
  scoreIcon: { width: 18, height: 18, tintColor: colors.darkGreen },
  score: texts.largeFigure,
  badges: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.s,
    marginTop: space.s,
  },
  title: { ...texts.name, marginTop: space.m },
  section: { ...texts.section, marginTop: space.l, marginBottom: space.s },
});
