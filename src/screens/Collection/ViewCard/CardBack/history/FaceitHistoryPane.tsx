/*
 * Shows the history tab of the FACEIT Major backs: the player's handle and the card score, the
 * card's identity, then the list of events. The list itself comes from `HistoryList`, and `look`
 * adapts it to this design. As `look` sets no `link`, entries here don't link to their
 * transactions.
 */
import blockchainCheck from '@assets/images/icons/blockchainCheck_icon.png';
import scoreIcon from '@assets/images/icons/score_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { pointsText } from '@/data/format/points';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { PaneProps } from '../PaneProps';
import { CardIdentity } from './CardIdentity';
import { EVENTS, type HistoryEvent } from './events';
import { HistoryList, type HistoryLook } from './HistoryList';

/** Always in English. */
export function FaceitHistoryPane({ card }: PaneProps) {
  // Team cards have no handle line, so their header starts with the score label.
  const { cardType, player } = card.cardTemplate;
  return (
    <>
      <View style={styles.header}>
        {cardType !== 'team' && <Text style={styles.handle}>{player?.handle}</Text>}
        <Text style={styles.label}>CARD SCORE</Text>
        <View style={styles.score}>
          <PlatformImage source={scoreIcon} contentFit="contain" style={styles.icon} />
          <Text style={styles.points}>{pointsText(card)}</Text>
        </View>
      </View>
      <CardIdentity card={card} />
      <HistoryList history={card.history} look={look} />
    </>
  );
}

/**
 * On FACEIT Major cards, events have their usual text but no icon, except for these. Events with `{}` show only the
 * receiver and the date.
 */
const OWN_EVENTS = new Map<string, HistoryEvent>([
  ['buy-back', {}],
  ['level-upgrade', {}],
  ['eth-created', { text: EVENTS.get('eth-created')?.text, icon: blockchainCheck }],
  ['eth-locked', { text: 'Ethereum token trading disabled' }],
  ['eth-unlocked', { text: 'Ethereum token trading enabled' }],
]);

/**
 * The connector starts 32 points below the top of its entry and reaches 32 points into the next
 * one. Later views are drawn on top, so the badges cover its ends.
 */
const look: HistoryLook = {
  // `{}` is not nullish, so `??` stops there and the usual text isn't used for those events. For
  // the others only the text is copied: without an icon the badge shows the receiver's avatar or
  // the logo, and without a translation key the text stays English.
  eventOf: (type) => OWN_EVENTS.get(type) ?? { text: EVENTS.get(type)?.text },
  connector: { left: 35, width: 2, top: 32, bottom: -32, backgroundColor: colors.transwhite20 },
  badge: { borderWidth: 2, borderColor: colors.transwhite20, backgroundColor: colors.darkGreen },
};

const styles = StyleSheet.create({
  header: { alignItems: 'center', padding: space.m },
  handle: { ...texts.heading, alignSelf: 'stretch', textAlign: 'center' },
  label: { ...texts.label, marginTop: space.s, color: colors.transwhite60 },
  score: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  icon: { width: 24, height: 24 },
  points: { fontFamily: 'Russo One', fontSize: 30, color: colors.white },
});
