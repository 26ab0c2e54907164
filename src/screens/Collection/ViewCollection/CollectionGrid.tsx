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
import { type GridRow, gridRows, placeholderRows } from './gridRows';
import { HeadingPlaceholder, SectionHeading } from './SectionHeading';
import { buildTemplateSections } from './sections';
import type { CollectionItems } from './useCollectionItems';

interface TradePicking {
  direction: TradeDirection | undefined;
  /**
   * Whether to hide cards that the receiving user in the trade already has. In a grid with sections, this only hides
   * sections that contain nothing else.
   */
  showNeeded: boolean;
  /** Ids of the cards that are already in the trade. */
  chosen: readonly number[];
}

interface Props
  extends Pick<
    ComponentProps<typeof PagedList<GridRow>>,
    'isLoading' | 'failed' | 'reload' | 'ListHeaderComponent' | 'onScroll'
  > {
  userCollection: UserCollection;
  /** Absent until everything has loaded. */
  items: CollectionItems | undefined;
  /** Shape of the placeholders that are shown until `items` have loaded. */
  shape?: CardShape;
  trade?: TradePicking;
  handleViewTemplate: (pressed: PressedTemplate) => void;
}

export function CollectionGrid({
  userCollection,
  items,
  shape,
  trade,
  // Separate from `list`: React Compiler would otherwise rebuild the rows whenever any of the list's props changes.
  failed,
  handleViewTemplate,
  ...list
}: Props) {
  const rows = items ? rowsOf(userCollection, items, trade) : failed ? [] : placeholderRows(userCollection);
  const chosen = new Set(trade?.chosen);

  const renderTile = (template: Template, width: number) => {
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

  const renderRow = (row: GridRow) => {
    switch (row.kind) {
      case 'heading': {
        const { title, count, total, percentage } = row.section;
        return <SectionHeading title={title} count={count} total={total} percentage={percentage} />;
      }
      case 'headingPlaceholder':
        return <HeadingPlaceholder />;
      case 'placeholder':
        return (
          <TileRow items={row.tiles}>
            {(_, width) => <WaitingFrame width={width} height={cardHeight(shape, width)} />}
          </TileRow>
        );
      default:
        return <TileRow items={row.templates}>{renderTile}</TileRow>;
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
      renderItem={({ item }) => renderRow(item)}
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

/** Explains why there are no cards to pick. The NEED ONLY filter may hide them: it is on by default. */
function emptyText({ direction, showNeeded }: TradePicking, items: CollectionItems | undefined): string {
  if (items?.cardTemplates.length === 0) return 'You can only add cards.';
  const [owner, other] = direction === 'in' ? ['They', 'you'] : ['You', 'they'];
  return showNeeded && Object.keys(items?.ownedCardIds ?? {}).length > 0
    ? `${owner} don’t have anything ${other} need here. Turn off NEED ONLY to see all cards.`
    : `${owner} don’t have any of these cards.`;
}
