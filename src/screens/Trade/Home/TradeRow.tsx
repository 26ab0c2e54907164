/*
 * Shows one trade offer as a row that opens its details. The partner's items are on the left and
 * the user's own on the right, whoever made the offer, with a sentence, the partner's name and the
 * time of the last update between them. `direction` tells which of the two users in the trade is
 * the partner.
 */
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import type { Trade } from '@/data/records';
import { openTradeDetails, type TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { useTimeAgo } from '@/translations/useTimeAgo';
import { SidePreview } from './SidePreview';

interface Props {
  item: Trade;
  direction: TradeDirection;
}

export function TradeRow({ item: { id, user1, user2, updated }, direction }: Props) {
  // `user1` has made the offer.
  const [partner, user] = direction === 'in' ? [user1, user2] : [user2, user1];
  // At most one of the two sentences is text, and the other is false. React draws nothing for
  // false, and `filter(Boolean)` drops it from the accessibility label. The words stand before the
  // name here and after it in `theySent`, so that the label and the lines on the screen read in
  // the same order.
  const youSent = direction === 'out' && t('label_youSentOfferTo', 'You have sent an offer to');
  const theySent = direction === 'in' && t('label_hasSentOffer', 'has sent an offer');
  const time = useTimeAgo(updated);
  return (
    <Panel
      accessibilityLabel={[youSent, partner.username, theySent, time].filter(Boolean).join(' ')}
      onPress={() => openTradeDetails(id)}
      style={styles.row}
    >
      <SidePreview party={partner} />
      <View style={styles.words}>
        {youSent && <Text style={styles.sentence}>{youSent}</Text>}
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {partner.username}
          </Text>
          <VerifiedBadge user={partner} iconSize={11} />
        </View>
        {theySent && <Text style={styles.sentence}>{theySent}</Text>}
        <Text style={styles.time}>{time}</Text>
      </View>
      <SidePreview party={user} />
    </Panel>
  );
}

/**
 * The edges have the colors that `EmptySide` uses: green on the left for what the user gets, pink
 * on the right for what the user gives.
 */
const styles = StyleSheet.create({
  row: {
    marginBottom: space.s,
    borderLeftWidth: 4,
    borderLeftColor: colors.darkGreen,
    borderRightWidth: 4,
    borderRightColor: colors.darkPink,
  },
  words: { flex: 1, alignItems: 'center' },
  sentence: { ...texts.body, textAlign: 'center' },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  name: { ...texts.name, flexShrink: 1 },
  time: { ...texts.label, marginTop: space.s, textAlign: 'center' },
});
