/*
 * Draws both sides of a trade and, below them, either the score difference or a note that the
 * trade has ended. `useDelta` connects the two parts: its `setImpact` goes to each card in the
 * table, and its `delta` feeds the bar. What stands above the table is up to the caller, which
 * passes it as `header`.
 */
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
  /**
   * Replaces the score bar with the closing note, and is passed on to the cards and stickers as
   * well.
   */
  hasEnded: boolean;
  header: ReactNode;
}

export function TradeView({ user, partner, hasEnded, header }: Props) {
  // Takes the card ids of both sides together, since the difference concerns the whole trade.
  // Packs and stickers are left out.
  const { delta, setImpact } = useDelta([...partner.cards, ...user.cards].map(({ id }) => id));
  // One sticker on either side is enough for the bar to need its note.
  const hasStickers = partner.stickers.length + user.stickers.length > 0;

  // A plain function and not a component, so it must not call hooks. As a component defined in
  // here, it would be a new type on each render, and React would remount all the items.
  const side = (direction: TradeDirection, owner: TradeParty, receiver: TradeParty) => {
    // All three kinds count towards the side's total, so 2 cards, 1 pack and 3 stickers make 6. A
    // pack must fit both limits, so the height limit is turned into a width through `PACK_RATIO`
    // and the smaller width wins.
    const { cards, packs, stickers } = sortedItems(owner);
    // Names the two users from the view of this side. If user 5 views a trade with partner 8, the
    // 'in' side has owner 8 and other user 5, and the 'out' side has them swapped.
    const exchange = { direction, ownerUserId: owner.id, otherUserId: receiver.id };
    return (
      <TradeSide direction={direction} count={cards.length + packs.length + stickers.length}>
        {(maxSize) => (
          <>
            {cards.map((card) => (
              <TradedCard
                key={card.id}
                {...exchange}
                {...{ card, maxSize, setImpact, hasEnded }}
                onPress={() => viewCardDetails(card.id)}
              />
            ))}
            {packs.map((pack) => (
              <PackImage
                key={pack.id}
                pack={pack}
                width={Math.min(maxSize.width, PACK_RATIO * maxSize.height)}
              />
            ))}
            {stickers.map((sticker) => (
              <TradedSticker key={sticker.id} {...exchange} {...{ sticker, maxSize, hasEnded }} />
            ))}
          </>
        )}
      </TradeSide>
    );
  };

  // What the user would get comes first, then what they would give. Below, an ended trade shows
  // its note whatever the state of the sums, and an open one shows the bar only once they are no
  // longer incomplete.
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
              // The bar adds up only the cards' score changes, although stickers show theirs too.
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
  // Reserves space for the sums before they are known, so that the layout doesn't jump.
  delta: { minHeight: DELTA_HEIGHT, justifyContent: 'center' },
  ended: { ...texts.body, textAlign: 'center' },
});
