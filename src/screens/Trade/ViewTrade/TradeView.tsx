import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PACK_RATIO } from '@/components/cards/PackTemplateImage';
import type { TradeParty } from '@/data/records';
import { viewCardDetails } from '@/routes/collection';
import type { TradeDirection } from '@/routes/trade';
import { texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { PackImage } from '../PackImage';
import { DELTA_HEIGHT, DeltaBar } from '../score/DeltaBar';
import { useDelta } from '../score/useDelta';
import { TradedCard } from '../table/TradedCard';
import { TradeSide } from '../table/TradeSide';
import { TradeTable } from '../table/TradeTable';
import { sortedItems } from './sorted';
import { TradedSticker } from './TradedSticker';

interface Props {
  /** The signed-in user's side. */
  user: TradeParty;
  partner: TradeParty;
  /** Nothing is at stake any more. */
  hasEnded: boolean;
  /** Above the table. */
  header: ReactNode;
}

/** What two users exchange, and what that does to both scores. */
export function TradeView({ user, partner, hasEnded, header }: Props) {
  const { delta, setImpact } = useDelta([...partner.cards, ...user.cards].map(({ id }) => id));
  const hasStickers = partner.stickers.length + user.stickers.length > 0;

  const side = (direction: TradeDirection, owner: TradeParty, receiver: TradeParty) => {
    const { cards, packs, stickers } = sortedItems(owner);
    const exchange = { direction, ownerUserId: owner.id, otherUserId: receiver.id };
    return (
      <TradeSide direction={direction} count={cards.length + packs.length + stickers.length}>
        {(room) => (
          <>
            {cards.map((card) => (
              <TradedCard
                key={card.id}
                {...exchange}
                {...{ card, room, setImpact, hasEnded }}
                onPress={() => viewCardDetails(card.id)}
              />
            ))}
            {packs.map((pack) => (
              <PackImage key={pack.id} pack={pack} width={Math.min(room.width, PACK_RATIO * room.height)} />
            ))}
            {stickers.map((sticker) => (
              <TradedSticker key={sticker.id} {...exchange} {...{ sticker, room, hasEnded }} />
            ))}
          </>
        )}
      </TradeSide>
    );
  };

  return (
    <View style={styles.page}>
      {header}
      <TradeTable>
        {side('in', partner, user)}
        {side('out', user, partner)}
      </TradeTable>
      <View style={styles.delta}>
        {hasEnded ? (
          <TranslatedText translationKey="label_tradeEnded" style={styles.ended}>
            This trade has ended.
          </TranslatedText>
        ) : (
          delta.state !== 'incomplete' && (
            <DeltaBar
              title="Trade Score Delta"
              // Stickers show a score change too, but it isn't part of the sums.
              note={hasStickers ? t('label_cardsOnly', 'Cards only') : undefined}
              delta={delta}
              username={partner.username}
            />
          )
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Keeps its place until the last card has told what it does.
  delta: { minHeight: DELTA_HEIGHT, justifyContent: 'center' },
  ended: { ...texts.body, textAlign: 'center' },
});
