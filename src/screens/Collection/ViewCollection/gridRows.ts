import type { OwnedIds } from '@/data/queryHooks';
import type { UserCollection } from '@/data/records';
import { COLUMNS, inRows } from '../TileRow';
import { isCardTemplate, type Template } from '../templates';
import { mayHaveSections, type TemplateSection, type TemplateSections } from './sections';

/** What the grid's list is made of. Rows of one kind are equally high. */
export type GridRow =
  | { kind: 'heading'; key: string; section: TemplateSection }
  | { kind: 'card' | 'sticker'; key: string; templates: Template[] }
  /** Stands for what is on its way. */
  | { kind: 'waitingHeading'; key: string }
  | { kind: 'waiting'; key: string; tiles: number[] };

/** A card and a sticker may have the same id. */
const tileRows = (kind: 'card' | 'sticker', templates: Template[]): GridRow[] =>
  inRows(templates).map((row) => ({ kind, key: `${kind} ${row[0]?.id}`, templates: row }));

const rowsOf = (templates: Template[]) => [
  ...tileRows('card', templates.filter(isCardTemplate)),
  ...tileRows(
    'sticker',
    templates.filter((template) => !isCardTemplate(template)),
  ),
];

/** While a trade is built only the owner's cards are listed. */
export interface TradeFilter {
  ownedCardIds: OwnedIds;
  /** The cards that the other party has already. When given, they are left out. */
  notNeeded?: OwnedIds;
}

export function gridRows({ showSections, data }: TemplateSections, trade?: TradeFilter): GridRow[] {
  const isListed = ({ id }: Template) => !trade || trade.ownedCardIds[id] !== undefined;
  const isNeeded = ({ id }: Template) => trade?.notNeeded?.[id] === undefined;

  if (!showSections) return rowsOf(data.filter((template) => isListed(template) && isNeeded(template)));
  const rows = data.flatMap((section): GridRow[] => {
    const listed = section.data.filter(isListed);
    // A section stays as a whole while any of it is needed.
    if (trade?.notNeeded && !listed.some(isNeeded)) return [];
    return [{ kind: 'heading', key: `heading ${section.key}`, section }, ...rowsOf(listed)];
  });
  // A picker with headings alone is empty, and says so.
  return trade && rows.every(({ kind }) => kind === 'heading') ? [] : rows;
}

/** More than a phone shows at once. */
const MOST_WAITING = 6;

/** What the grid will probably begin with, so that nothing jumps when the templates come. */
export function waitingRows({ collection, total = 0 }: UserCollection): GridRow[] {
  const tiles = Array.from({ length: Math.min(total, MOST_WAITING * COLUMNS) }, (_, place) => place);
  const rows = inRows(tiles).map(
    (row): GridRow => ({ kind: 'waiting', key: `waiting ${row[0]}`, tiles: row }),
  );
  return mayHaveSections(collection) ? [{ kind: 'waitingHeading', key: 'waiting heading' }, ...rows] : rows;
}
