import type { Card, CardHistoryEntry, CardTemplate, Sticker } from '@service/records';
import { notFound } from '../core/Refusal';
import type { Catalogue } from './catalogue/createCatalogue';
import { cardSizes } from './catalogue/images';
import { isRendered } from './catalogue/seasons';
import { tierOf } from './catalogue/tiers';
import type { Clock } from './clock';
import type { InitialItems } from './initialItems';
import { createInventory, type InitialItem, type Item, indexInitialItems, type OwnedPack } from './inventory';
import { createItemFactory } from './itemFactory';
import type { Users } from './users';

export type { OwnedPack };

export type Items = ReturnType<typeof createItems>;

/** `source` is how the receiver gets the item: 'pack', 'qr' … */
function createHistory(
  receiver: CardHistoryEntry['receiver'],
  source: string,
  created: string,
): CardHistoryEntry[] {
  const mint = { type: 'mint', created };
  if (!receiver) return [mint];
  // A crafted item is minted by the user who crafted it, so its history needs no second entry.
  if (source === 'craft') return [{ ...mint, receiver }];
  return [mint, { type: source, receiver, created }];
}

/** No two items share an id, even of different kinds. */
export function createItems({
  catalogue,
  users,
  clock,
  initialItems,
}: {
  catalogue: Catalogue;
  users: Users;
  clock: Clock;
  initialItems: InitialItems;
}) {
  const { numbering } = initialItems;
  const itemFactory = createItemFactory(catalogue, { ...numbering, random: numbering.random.copy() });

  const person = (userId: number | undefined) => {
    const user = userId === undefined ? undefined : users.byId(userId);
    return user && { username: user.username, avatar: user.avatar };
  };

  const start = clock.now();
  /** Remember the first owners' names and avatars now: they may have changed when an item's history is created. */
  const initialOwners = new Map(users.all().map(({ id }) => [id, person(id)]));
  const copyInitial = <Kind extends Card | Sticker>({ item, source, ago }: InitialItem<Kind>): Kind => ({
    ...item,
    history: createHistory(initialOwners.get(item.userId ?? 0), source, new Date(start - ago).toISOString()),
  });
  const cards = createInventory<Card>(initialItems.cards, copyInitial);
  const stickers = createInventory<Sticker>(initialItems.stickers, copyInitial);
  const packs = createInventory<OwnedPack>(
    indexInitialItems(({ packTemplateId }) => packTemplateId),
    ({ item }) => item,
  );

  function mintCard(cardTemplateId: number, userId?: number, source = 'pack'): Card {
    const card = itemFactory.card(cardTemplateId, userId);
    card.history = createHistory(person(userId), source, clock.date());
    cards.put(card);
    return card;
  }

  function mintSticker(stickerTemplateId: number, userId?: number, source = 'pack'): Sticker {
    const sticker = itemFactory.sticker(stickerTemplateId, userId);
    sticker.history = createHistory(person(userId), source, clock.date());
    stickers.put(sticker);
    return sticker;
  }

  function addPack(packTemplateId: number, userId: number, id = itemFactory.newId()): OwnedPack {
    const packTemplate = catalogue.packTemplate(packTemplateId);
    const pack: OwnedPack = { id, packTemplateId, packTemplate, userId, isMarketList: false };
    packs.put(pack);
    return pack;
  }
  for (const { id, packTemplateId, userId } of initialItems.packs) addPack(packTemplateId, userId, id);

  return {
    cards,
    stickers,
    packs,
    mintCard,
    mintSticker,
    addPack,

    /** `inCirculation` is the size of the edition; 0 means unlimited. */
    canMint: ({ id, inCirculation }: Pick<CardTemplate, 'id' | 'inCirculation'>) =>
      inCirculation === 0 || itemFactory.count(id) < inCirculation,

    /** `card`, `sticker` and `pack` refuse the call if the item doesn't exist. */
    card: (id: number) => cards.find(id) ?? notFound('This card does not exist.'),
    /** Finds the card by its id, which is the last part of its uuid. */
    cardByUuid(uuid: string): Card | undefined {
      const card = cards.find(Number.parseInt(uuid.slice(-12), 16));
      return card?.uuid === uuid ? card : undefined;
    },
    sticker: (id: number) => stickers.find(id) ?? notFound('This sticker does not exist.'),
    pack: (id: number) => packs.find(id) ?? notFound('This pack does not exist.'),

    /** `entry` describes the transfer in the item's history: 'trade', 'market' … */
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

    note(item: Card | Sticker, entry: Omit<CardHistoryEntry, 'created' | 'receiver'>) {
      item.history.push({ ...entry, receiver: person(item.userId), created: clock.date() });
    },

    /** The card as the service sends it: with the URLs of its rendered images, if any, but without its template. */
    shown(card: Card): Card {
      const { season, treatment } = catalogue.cardTemplate(card.cardTemplateId);
      if (!isRendered(season.id)) return card;
      const hasVector = treatment.accentColor !== undefined && tierOf(treatment.tier).rating >= 1;
      return { ...card, images: cardSizes(card.id, card.level ?? 1, hasVector) };
    },

    /** Like `shown`, but with the card's template. */
    whole(card: Card, userId?: number): Card {
      return { ...this.shown(card), cardTemplate: this.template(card.cardTemplateId, userId) };
    },

    /** The card template as the service sends it to a user: with the ids of that user's copies. */
    template(cardTemplateId: number, userId?: number): CardTemplate {
      const template = catalogue.cardTemplate(cardTemplateId);
      // All cards of a limited edition count as minted from the start, although packs give them out one by one.
      const minted = template.limitedEdition ? template.inCirculation : undefined;
      if (userId === undefined) return { ...template, minted };
      const ownedCardIds = cards.peek(userId, cardTemplateId).map(({ id }) => id);
      return { ...template, minted, ownedCardIds };
    },
  };
}
