/*
 * Renders one side of the trade being built, incoming or outgoing, from the ids in the CreateTrade
 * state. TradeSide supplies maxSize to the render function, which passes it on to the cards, packs
 * or empty placeholder.
 */
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { selectTradeCollection } from '@/routes/trade';
import type { CardImpactProps } from '../score/CardImpact';
import { TradeSide } from '../table/TradeSide';
import { BuilderCard } from './BuilderCard';
import { EmptySide } from './EmptySide';
import { OfferedPack } from './OfferedPack';

interface Props extends CardImpactProps {
  componentId: string;
}

export function BuilderSide({ componentId, ...exchange }: Props) {
  const { direction, ownerUserId } = exchange;
  const trade = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  const isIn = direction === 'in';
  // Direction alone picks the lists: 'in' reads cardsIn and packsIn, and other values read the
  // outgoing pair.
  const [cardIds, packIds] = isIn ? [trade.cardsIn, trade.packsIn] : [trade.cardsOut, trade.packsOut];
  // Shared by the button and the empty placeholder. The owner's id decides whose collection opens.
  const add = () =>
    selectTradeCollection(componentId, {
      userId: ownerUserId,
      direction,
      createTradeScreenId: componentId,
    });
  // Cards and packs are mapped separately, so card 7 and pack 7 can both use 7 as their key
  // without clashing.
  return (
    <TradeSide
      direction={direction}
      count={cardIds.length + packIds.length}
      action={
        <PillButton
          look="primary"
          size="small"
          label={isIn ? 'ADD ITEMS IN' : 'ADD ITEMS OUT'}
          translationKey={isIn ? 'button_addItemsIn' : 'button_addItemsOut'}
          onPress={add}
        />
      }
    >
      {(maxSize) => (
        <>
          {cardIds.map((cardId) => (
            <BuilderCard key={cardId} {...exchange} cardId={cardId} maxSize={maxSize} />
          ))}
          {packIds.map((packId) => (
            <OfferedPack key={packId} {...{ packId, direction, maxSize }} />
          ))}
          {cardIds.length + packIds.length === 0 && (
            <EmptySide direction={direction} maxSize={maxSize} onPress={add} />
          )}
        </>
      )}
    </TradeSide>
  );
}
