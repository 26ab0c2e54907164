import type { ComponentProps } from 'react';
import { type CardShape, cardHeight } from '@/components/cards/seasons';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import type { UserCollection } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import type { PressedTemplate } from '../openTemplate';
import { TemplateTile } from '../TemplateTile';
import { TileRow } from '../TileRow';
import { isCardTemplate, type Template } from '../templates';
import { type GridRow, gridRows, waitingRows } from './gridRows';
import { SectionHeading, WaitingHeading } from './SectionHeading';
import { buildTemplateSections } from './sections';
import type { CollectionItems } from './useCollectionItems';

/** The grid picks cards for a trade. */
interface TradePicking {
  direction: TradeDirection | undefined;
  /** Leaves out what the other party has already. */
  showNeeded: boolean;
  /** Ids of the cards that are in the offer. */
  chosen: readonly number[];
}

interface Props
  extends Pick<
    ComponentProps<typeof PagedList<GridRow>>,
    'isLoading' | 'failed' | 'reload' | 'ListHeaderComponent' | 'onScroll'
  > {
  userCollection: UserCollection;
  /** Absent until all of it is known. */
  items: CollectionItems | undefined;
  /** How the cards are expected to look until then. */
  shape?: CardShape;
  trade?: TradePicking;
  handleViewTemplate: (pressed: PressedTemplate) => void;
}

/** All cards and stickers of a collection, those that the user lacks as well. */
export function CollectionGrid({
  userCollection,
  items,
  shape,
  trade,
  // By itself, so that the rows don't depend on all that the list is given.
  failed,
  handleViewTemplate,
  ...list
}: Props) {
  const rows = items ? rowsOf(userCollection, items, trade) : failed ? [] : waitingRows(userCollection);
  const chosen = new Set(trade?.chosen);

  const drawTile = (template: Template, width: number) => {
    const ownedIds = (isCardTemplate(template) ? items?.ownedCardIds : items?.ownedStickerIds)?.[template.id];
    return (
      <TemplateTile
        template={template}
        ownedIds={ownedIds}
        width={width}
        selected={ownedIds?.some((id) => chosen.has(id))}
        onPress={handleViewTemplate}
      />
    );
  };

  const drawRow = (row: GridRow) => {
    switch (row.kind) {
      case 'heading': {
        const { title, count, total, percentage } = row.section;
        return <SectionHeading title={title} count={count} total={total} percentage={percentage} />;
      }
      case 'waitingHeading':
        return <WaitingHeading />;
      case 'waiting':
        return (
          <TileRow items={row.tiles}>
            {(_, width) => <WaitingFrame width={width} height={cardHeight(shape, width)} />}
          </TileRow>
        );
      default:
        return <TileRow items={row.templates}>{drawTile}</TileRow>;
    }
  };

  return (
    <PagedList
      {...list}
      failed={failed}
      testID="COLLECTION_GRID"
      items={rows}
      hasMore={false}
      loadMore={() => {}}
      keyOf={({ key }) => key}
      getItemType={({ kind }) => kind}
      renderItem={({ item }) => drawRow(item)}
      empty={trade && <EmptyMessage message={emptyText(trade, items)} />}
    />
  );
}

function rowsOf(
  userCollection: UserCollection,
  { cardTemplates, stickerTemplates, ownedCardIds, ownedStickerIds, otherOwnedCardIds }: CollectionItems,
  trade: TradePicking | undefined,
) {
  const sections = buildTemplateSections(
    userCollection,
    cardTemplates,
    stickerTemplates,
    ownedCardIds,
    ownedStickerIds,
  );
  return gridRows(
    sections,
    trade && { ownedCardIds, notNeeded: trade.showNeeded ? otherOwnedCardIds : undefined },
  );
}

/** Why a picker is empty. NEED ONLY is on at first. */
function emptyText({ direction, showNeeded }: TradePicking, items: CollectionItems | undefined): string {
  if (items?.cardTemplates.length === 0) return 'Only cards can be picked for a trade.';
  const [owner, other] = direction === 'in' ? ['They', 'you'] : ['You', 'they'];
  return showNeeded && Object.keys(items?.ownedCardIds ?? {}).length > 0
    ? `${owner} own nothing here that ${other} need. Turn off NEED ONLY to see all cards.`
    : `${owner} own none of these cards.`;
}
