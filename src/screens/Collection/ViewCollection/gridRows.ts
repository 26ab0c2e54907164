import type { OwnedIds } from '@/data/queryHooks';
import type { UserCollection } from '@/data/records';
import { COLUMNS, splitIntoRows } from '../TileRow';
import { isCardTemplate, type Template } from '../templates';
import { mayHaveSections, type TemplateSection, type TemplateSections } from './sections';

export type GridRow =
  | { kind: 'heading'; key: string; section: TemplateSection }
  | { kind: 'card' | 'sticker'; key: string; templates: Template[] }
  | { kind: 'headingPlaceholder'; key: string }
  | { kind: 'placeholder'; key: string; tiles: number[] };

/** The keys include the kind of item, because a card and a sticker may have the same id. */
const tileRows = (kind: 'card' | 'sticker', templates: Template[]): GridRow[] =>
  splitIntoRows(templates).map((row) => ({ kind, key: `${kind} ${row[0]?.id}`, templates: row }));

const rowsOf = (templates: Template[]) => [
  ...tileRows('card', templates.filter(isCardTemplate)),
  ...tileRows(
    'sticker',
    templates.filter((template) => !isCardTemplate(template)),
  ),
];

/** Limits the grid to the cards that the giving user in a trade owns. */
export interface TradeFilter {
  ownedCardIds: OwnedIds;
  /**
   * Cards that the receiving user already has. The grid leaves them out or, if it has sections, only those sections
   * that contain nothing else.
   */
  notNeeded?: OwnedIds;
}

export function gridRows({ showSections, data }: TemplateSections, trade?: TradeFilter): GridRow[] {
  const isListed = ({ id }: Template) => !trade || trade.ownedCardIds[id] !== undefined;
  const isNeeded = ({ id }: Template) => trade?.notNeeded?.[id] === undefined;

  if (!showSections) return rowsOf(data.filter((template) => isListed(template) && isNeeded(template)));
  const rows = data.flatMap((section): GridRow[] => {
    const listed = section.data.filter(isListed);
    // If the receiving user needs any card of a section, the section also shows those that they already have.
    if (trade?.notNeeded && !listed.some(isNeeded)) return [];
    return [{ kind: 'heading', key: `heading ${section.key}`, section }, ...rowsOf(listed)];
  });
  // Without any cards to pick, leave out the headings too. The grid then shows its message for an empty list.
  return trade && rows.every(({ kind }) => kind === 'heading') ? [] : rows;
}

/** More rows than fit on a phone's screen. */
const MAX_PLACEHOLDER_ROWS = 6;

export function placeholderRows({ collection, total = 0 }: UserCollection): GridRow[] {
  const tiles = Array.from({ length: Math.min(total, MAX_PLACEHOLDER_ROWS * COLUMNS) }, (_, index) => index);
  const rows = splitIntoRows(tiles).map(
    (row): GridRow => ({ kind: 'placeholder', key: `placeholder ${row[0]}`, tiles: row }),
  );
  return mayHaveSections(collection)
    ? [{ kind: 'headingPlaceholder', key: 'heading placeholder' }, ...rows]
    : rows;
}
