/*
 * Shows all copies that the user owns of one card or sticker template, and opens a copy when it is
 * pressed. `Cards` and `Stickers` each run their own query and pass it to `Copies`, which handles
 * loading, errors and the empty stack. The caller may pass `template` and `copies`; they only make
 * the placeholders better while the query runs, except that cards also use the template for their
 * loaded tiles.
 */
import { CollectionCard } from '@/components/cards/CollectionCard';
import { cardHeight } from '@/components/cards/seasons';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { useAppSelector } from '@/core/store';
import { useOwnedCardsForTemplate, useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { viewCard, viewSticker } from '@/routes/collection';
import { sortByKeys } from '../sortByKeys';
import { isCardTemplate } from '../templates';
import { useRefetchWhileProcessing } from '../useRefetchWhileProcessing';
import { Copies } from './Copies';

type Props = ShownScreenProps<'nuvra.collection.screens.CardStack'>;

/**
 * The two kinds are separate components because they call different hooks, which must not be
 * switched within one component.
 */
export default function CardStack(props: Props) {
  return props.type === 'card' ? <Cards {...props} /> : <Stickers {...props} />;
}

/**
 * Falls back to 0 when no user is signed in, as the queries below expect a number.
 */
const useOwnId = () => useAppSelector(({ auth }) => auth.user?.id) ?? 0;

function Cards({ templateId, template, copies }: Props) {
  const query = useOwnedCardsForTemplate(useOwnId(), templateId);
  // Loads the stack again while a copy is being processed, so that a redeemed card leaves the list
  // even if the service sends no message.
  useRefetchWhileProcessing(query.data ?? [], query.refetch);
  // Best mint first: by batch, then by number, as in A7, A12, B1. Before the first load this stays
  // undefined, which makes `Copies` show placeholders instead of the empty message.
  const cards = query.data && sortByKeys(query.data, ({ mintBatch, mintNumber }) => [mintBatch, mintNumber]);
  // The prop may hold either kind of template, so it is used only if it really is a card's.
  const cardTemplate = template && isCardTemplate(template) ? template : undefined;
  return (
    <Copies
      query={query}
      items={cards}
      copies={copies}
      renderPlaceholder={(width) =>
        cardTemplate ? (
          <CollectionCard card={{ cardTemplate }} width={width} imageSize="large" />
        ) : (
          <WaitingFrame width={width} height={cardHeight(undefined, width)} />
        )
      }
    >
      {(card, width) => (
        <CollectionCard
          // If there is no template yet, the tile loads it.
          card={cardTemplate ? { ...card, cardTemplate } : card}
          width={width}
          imageSize="large"
          showBadges
          handlePress={() => viewCard(card.id)}
        />
      )}
    </Copies>
  );
}

/**
 * Unlike cards, stickers stay in the order in which the query returns them, and are not refetched
 * on a timer.
 */
function Stickers({ templateId, template, copies }: Props) {
  const query = useOwnedStickersForTemplate(useOwnId(), templateId);
  return (
    <Copies
      query={query}
      items={query.data}
      copies={copies}
      renderPlaceholder={(width) =>
        template && !isCardTemplate(template) ? (
          <CollectionCard card={{ stickerTemplate: template }} width={width} />
        ) : (
          <WaitingFrame width={width} height={width} />
        )
      }
    >
      {(sticker, width) => (
        <CollectionCard
          card={sticker}
          width={width}
          handlePress={() =>
            viewSticker({ stickerId: sticker.id, stickerTemplateId: sticker.stickerTemplateId })
          }
        />
      )}
    </Copies>
  );
}
