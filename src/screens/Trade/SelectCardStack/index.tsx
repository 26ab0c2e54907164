/*
 * Lists a user's copies of one card template and lets each be toggled in or out of the trade. The
 * copies come from a query for the user and template, and the selection from the state of
 * `CreateTrade`, so a toggle shows up through the store and not through local state.
 */
import { StyleSheet, View } from 'react-native';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { cardHeight } from '@/components/cards/seasons';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useOwnedCardsForTemplate } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { Copies } from '@/screens/Collection/shared';
import { toggleCard } from '../CreateTrade/toggleCard';
import { DoneButton } from '../DoneButton';

export default function SelectCardStack({
  direction,
  userId,
  templateId,
  template,
  cardIds,
  backToTrade,
}: ShownScreenProps<'nuvra.trade.screens.SelectCardStack'>) {
  const dispatch = useAppDispatch();
  const { cardsIn, cardsOut } = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  // Each direction has its own list of chosen cards, and `toggleCard` below gets the same
  // `direction`, so the marks and the toggles refer to the same side.
  const chosen = direction === 'in' ? cardsIn : cardsOut;
  const copies = useOwnedCardsForTemplate(userId, templateId);
  // `template` can have more than one shape, and the presence of `cardType` tells them apart. Only
  // a card template can draw a real card as the placeholder; otherwise a blank frame of card
  // height stands there.
  const cardTemplate = 'cardType' in template ? template : undefined;
  return (
    <View style={styles.page}>
      <Copies
        query={copies}
        items={copies.data}
        copies={cardIds.length}
        renderPlaceholder={(width) =>
          cardTemplate ? (
            <CollectionCard card={{ cardTemplate }} width={width} imageSize="large" />
          ) : (
            <WaitingFrame width={width} height={cardHeight(undefined, width)} />
          )
        }
        emptyText="There are no copies left."
      >
        {(copy, width) => {
          // Adds the template to the copy when there is one. Both the drawn card and the
          // `toggleCard` action get this same object.
          const card = cardTemplate ? { ...copy, cardTemplate } : copy;
          return (
            <CollectionCard
              card={card}
              width={width}
              imageSize="large"
              showBadges
              selected={chosen.includes(copy.id)}
              handlePress={() => dispatch(toggleCard({ card, cardId: copy.id, direction }))}
            />
          );
        }}
      </Copies>
      <DoneButton backToTrade={backToTrade} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
