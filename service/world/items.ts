import type { Card, CardHistoryEntry, CardTemplate, Sticker } from '@service/records';
import { notFound } from '../core/Refusal';
import type { Catalogue } from './catalogue/createCatalogue';
import { cardSizes } from './catalogue/pictures';
import { isRendered } from './catalogue/seasons';
import { tierOf } from './catalogue/tiers';
import type { Clock } from './clock';
import type { FirstItems } from './firstItems';
import { createPress } from './press';
import { createShelf, type First, type Item, type OwnedPack, stockOf } from './shelf';
import type { Users } from './users';

export type { OwnedPack };

export type Items = ReturnType<typeof createItems>;

/** `source` is 'pack', 'qr' … as in the history; it says nothing more when nobody gets the item. */
function firstHistory(
  receiver: CardHistoryEntry['receiver'],
  source: string,
  created: string,
): CardHistoryEntry[] {
  const mint = { type: 'mint', created };
  if (!receiver) return [mint];
  // Who crafts an item has made it.
  if (source === 'craft') return [{ ...mint, receiver }];
  return [mint, { type: source, receiver, created }];
}

/** Every card, sticker and unopened pack, and who owns it. Their ids never overlap. */
export function createItems({
  catalogue,
  users,
  clock,
  first,
}: {
  catalogue: Catalogue;
  users: Users;
  clock: Clock;
  first: FirstItems;
}) {
  const { numbering } = first;
  const press = createPress(catalogue, { ...numbering, random: numbering.random.copy() });

  const person = (userId: number | undefined) => {
    const user = userId === undefined ? undefined : users.byId(userId);
    return user && { username: user.username, avatar: user.avatar };
  };

  const start = clock.now();
  /** As they were called at the start. */
  const firstOwners = new Map(users.all().map(({ id }) => [id, person(id)]));
  const begin = <Kept extends Card | Sticker>({ item, source, ago }: First<Kept>): Kept => ({
    ...item,
    history: firstHistory(firstOwners.get(item.userId ?? 0), source, new Date(start - ago).toISOString()),
  });
  const cards = createShelf<Card>(first.cards, begin);
  const stickers = createShelf<Sticker>(first.stickers, begin);
  const packs = createShelf<OwnedPack>(
    stockOf(({ packTemplateId }) => packTemplateId),
    ({ item }) => item,
  );

  function mintCard(cardTemplateId: number, userId?: number, source = 'pack'): Card {
    const card = press.card(cardTemplateId, userId);
    card.history = firstHistory(person(userId), source, clock.date());
    cards.put(card);
    return card;
  }

  function mintSticker(stickerTemplateId: number, userId?: number, source = 'pack'): Sticker {
    const sticker = press.sticker(stickerTemplateId, userId);
    sticker.history = firstHistory(person(userId), source, clock.date());
    stickers.put(sticker);
    return sticker;
  }

  function addPack(packTemplateId: number, userId: number, id = press.newId()): OwnedPack {
    const packTemplate = catalogue.packTemplate(packTemplateId);
    const pack: OwnedPack = { id, packTemplateId, packTemplate, userId, isMarketList: false };
    packs.put(pack);
    return pack;
  }
  for (const { id, packTemplateId, userId } of first.packs) addPack(packTemplateId, userId, id);

  return {
    cards,
    stickers,
    packs,
    mintCard,
    mintSticker,
    addPack,

    /** Whether the template's edition still has an item to give. */
    canMint: ({ id, inCirculation }: Pick<CardTemplate, 'id' | 'inCirculation'>) =>
      inCirculation === 0 || press.count(id) < inCirculation,

    /** These refuse when there is none. */
    card: (id: number) => cards.find(id) ?? notFound('This card does not exist.'),
    /** The id stands at the end of the uuid. */
    cardByUuid(uuid: string): Card | undefined {
      const card = cards.find(Number.parseInt(uuid.slice(-12), 16));
      return card?.uuid === uuid ? card : undefined;
    },
    sticker: (id: number) => stickers.find(id) ?? notFound('This sticker does not exist.'),
    pack: (id: number) => packs.find(id) ?? notFound('This pack does not exist.'),

    /** Hands an item over. For cards and stickers the history tells how: 'trade', 'market' … */
    give(item: Item, userId: number, entry: Pick<CardHistoryEntry, 'type' | 'value' | 'costType'>) {
      const change = {
        ...entry,
        sender: person(item.userId),
        receiver: person(userId),
        created: clock.date(),
      };
      if ('history' in item) item.history.push(change);
      if ('cardTemplateId' in item) cards.move(item, userId);
      else if ('stickerTemplateId' in item) stickers.move(item, userId);
      else packs.move(item, userId);
    },

    /** Adds an entry about the present owner to a card's or sticker's history. */
    note(item: Card | Sticker, entry: Omit<CardHistoryEntry, 'created' | 'receiver'>) {
      item.history.push({ ...entry, receiver: person(item.userId), created: clock.date() });
    },

    /** The card as it is sent: with its finished pictures, without its template. */
    shown(card: Card): Card {
      const { season, treatment } = catalogue.cardTemplate(card.cardTemplateId);
      if (!isRendered(season.id)) return card;
      const hasVector = treatment.accentColor !== undefined && tierOf(treatment.tier).rating >= 1;
      return { ...card, images: cardSizes(card.id, card.level ?? 1, hasVector) };
    },

    /** The same with its template. */
    whole(card: Card, userId?: number): Card {
      return { ...this.shown(card), cardTemplate: this.template(card.cardTemplateId, userId) };
    },

    /** A card template as a user sees it: with the ids of the own cards. */
    template(cardTemplateId: number, userId?: number): CardTemplate {
      const template = catalogue.cardTemplate(cardTemplateId);
      // Limited editions are minted at once; packs hand them out bit by bit.
      const minted = template.limitedEdition ? template.inCirculation : undefined;
      if (userId === undefined) return { ...template, minted };
      const ownedCardIds = cards.glance(userId, cardTemplateId).map(({ id }) => id);
      return { ...template, minted, ownedCardIds };
    },
  };
}
