/*
 * Shows the history tab in its English form: a header with the handle, treatment and score, the
 * card's identity, then the list of events with links to their transactions. `HistoryList` does
 * the listing, and `look` gives it the styles and the events without their translation keys.
 */
import scoreIcon from '@assets/images/icons/score_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { pointsText } from '@/data/format/points';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { PaneProps } from '../PaneProps';
import { isUnusedRelic } from '../unusedRelic';
import { CardIdentity } from './CardIdentity';
import { EVENTS, type HistoryEvent } from './events';
import { HistoryList, type HistoryLook } from './HistoryList';

/** Always in English. */
export function HistoryPane({ card }: PaneProps) {
  const { cardType, player, streamer, treatment } = card.cardTemplate;
  // Other card types give `false`, which renders nothing, so a team card shows no handle even if
  // its template has a player.
  const handle = cardType === 'player' ? player?.handle : cardType === 'streamer' && streamer?.handle;
  return (
    <>
      <View style={styles.header}>
        <View style={styles.subject}>
          {handle && <Text style={styles.handle}>{handle}</Text>}
          {!isUnusedRelic(card.cardTemplate) && <Text style={styles.treatment}>{treatment?.name}</Text>}
        </View>
        <PlatformImage source={scoreIcon} contentFit="contain" style={styles.scoreIcon} />
        <Text style={styles.score}>{pointsText(card)}</Text>
      </View>
      <CardIdentity card={card} />
      <HistoryList history={card.history} look={look} />
    </>
  );
}

/**
 * `HistoryList` translates a text only if it has a key, so clearing `translationKey` keeps the
 * events in English. Spreading the result for an unknown type is harmless: it adds nothing, and
 * the entry shows no event text. Level-ups keep their entry with receiver and date.
 */
const look: HistoryLook = {
  // This pane shows no text for level-ups.
  eventOf: (type): HistoryEvent | undefined =>
    type === 'level-upgrade' ? undefined : { ...EVENTS.get(type), translationKey: undefined },
  link: { text: 'VIEW ON ETHERSCAN' },
  connector: { left: 35, width: 2, top: 32, bottom: -32, backgroundColor: colors.transwhite20 },
  badge: { borderWidth: 2, borderColor: colors.transwhite20, backgroundColor: colors.darkPurple },
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.m },
  subject: { flex: 1 },
  handle: texts.heading,
  treatment: { ...texts.note, color: colors.transwhite70 },
  scoreIcon: { width: 20, height: 20 },
  score: { fontFamily: 'Russo One', fontSize: 24, color: colors.white },
});
