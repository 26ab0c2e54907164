import type { Card, CardHistoryEntry, CardTemplate, Pack, Sticker } from '@service/records';
import { notFound } from '../core/Refusal';
import type { Catalogue } from './catalogue/createCatalogue';
import { cardSizes } from './catalogue/pictures';
import { isRendered } from './catalogue/seasons';
import { tierOf } from './catalogue/tiers';
import { createMints } from './mints';
import type { Random } from './random';
import { createRelic, isRelic } from './relics';
import type { Users } from './users';

export interface OwnedPack extends Pack {
  userId: number;
}

type Item = Card | Sticker | OwnedPack;

/** Some copies of the special editions bear a signature. */
function signatureOf(id: number, { treatment, player, streamer }: CardTemplate): string | undefined {
  const name = (player ?? streamer)?.handle.replace(/\W/g, '');
  return name && id % 4 === 0 && treatment.tier.endsWith('Editions')
    ? `/art/signature/${name}.png`
    : undefined;
}

/** The items of one kind, by id and by owner and template. */
function createShelf<Kept extends Item>(templateOf: (item: Kept) => number) {
  const items = new Map<number, Kept>();
  const owned = new Map<number, Map<number, Kept[]>>();

  function take(item: Kept) {
    const templates = owned.get(item.userId ?? 0);
    const copies = templates?.get(templateOf(item)) ?? [];
    templates?.set(
      templateOf(item),
      copies.filter((copy) => copy !== item),
    );
  }
  function put(item: Kept) {
    items.set(item.id, item);
    const templates = owned.get(item.userId ?? 0) ?? new Map<number, Kept[]>();
    owned.set(item.userId ?? 0, templates);
    const copies = templates.get(templateOf(item));
    if (copies) copies.push(item);
    else templates.set(templateOf(item), [item]);
  }

  return {
    find: (id: number) => items.get(id),
    all: () => [...items.values()],
    put,
    move(item: Kept, userId: number) {
      take(item);
      item.userId = userId;
      put(item);
    },
    remove(item: Kept) {
      take(item);
      items.delete(item.id);
    },
    /** Everything that a user owns; the copies of a template stand together. */
    of: (userId: number): Kept[] => [...(owned.get(userId)?.values() ?? [])].flat(),
    copies: (userId: number, templateId: number): Kept[] => [...(owned.get(userId)?.get(templateId) ?? [])],
  };
}

export type Items = ReturnType<typeof createItems>;

/** Every card, sticker and unopened pack, and who owns it. Their ids never overlap. */
export function createItems(
  {
    catalogue,
    users,
    random,
    date,
  }: { catalogue: Catalogue; users: Users; random: Random; date: () => string },
  firstId = 100_001,
) {
  const cards = createShelf<Card>(({ cardTemplateId }) => cardTemplateId);
  const stickers = createShelf<Sticker>(({ stickerTemplateId }) => stickerTemplateId);
  const packs = createShelf<OwnedPack>(({ packTemplateId }) => packTemplateId);
  const mints = createMints(random);
  const uuidStart = random.uuid().slice(0, -12);
  const uuidOf = (id: number) => `${uuidStart}${id.toString(16).padStart(12, '0')}`;
  let nextId = firstId;

  const newId = () => {
    nextId += 1;
    return nextId - 1;
  };
  const person = (userId: number | undefined) => {
    const user = userId === undefined ? undefined : users.byId(userId);
    return user && { username: user.username, avatar: user.avatar };
  };
  /** `source` is 'pack', 'qr' … as in the history; it says nothing more when nobody gets the item. */
  const firstHistory = (userId: number | undefined, source: string): CardHistoryEntry[] => {
    const created = date();
    const mint = { type: 'mint', created };
    if (userId === undefined) return [mint];
    // Who crafts an item has made it.
    if (source === 'craft') return [{ ...mint, receiver: person(userId) }];
    return [mint, { type: source, receiver: person(userId), created }];
  };
  const ratingOf = (strength: number, tier: string, quality: number) =>
    Math.min(99, Math.round(strength + tierOf(tier).rating + quality * 2)) / 10;

  function mintCard(cardTemplateId: number, userId?: number, source = 'pack'): Card {
    const template = catalogue.cardTemplate(cardTemplateId);
    const { mintBatch, mintNumber, quality } = mints.next(cardTemplateId, template.inCirculation);
    const id = newId();
    const strength = catalogue.findPlayer(template.player?.id ?? 0)?.strength ?? 75;
    // Thousands are made when the world starts, so nothing here is spread or copied.
    const card: Card = {
      id,
      uuid: uuidOf(id),
      userId,
      cardTemplateId,
      status: 'available',
      ethStatus: 'none',
      mintBatch,
      mintNumber,
      rating: ratingOf(strength, template.treatment.tier, quality),
      level: template.level && 1,
      levelBonus: 0,
      isMarketList: false,
      isTradeList: false,
      active: true,
      type: template.cardType,
      isGhost: false,
      signatureImage: signatureOf(id, template),
      relic: isRelic(template) ? createRelic(id, template) : undefined,
      history: firstHistory(userId, source),
    };
    cards.put(card);
    return card;
  }

  function mintSticker(stickerTemplateId: number, userId?: number, source = 'pack'): Sticker {
    const stickerTemplate = catalogue.stickerTemplate(stickerTemplateId);
    const { mintBatch, mintNumber, quality } = mints.next(stickerTemplateId, stickerTemplate.inCirculation);
    const id = newId();
    const sticker: Sticker = {
      id,
      uuid: uuidOf(id),
      userId,
      stickerTemplateId,
      stickerTemplate,
      status: 'available',
      ethStatus: 'none',
      isMarketList: false,
      mintBatch,
      mintNumber,
      rating: ratingOf(70, stickerTemplate.rarity, quality),
      history: firstHistory(userId, source),
    };
    stickers.put(sticker);
    return sticker;
  }

  function addPack(packTemplateId: number, userId: number): OwnedPack {
    const packTemplate = catalogue.packTemplate(packTemplateId);
    const pack: OwnedPack = { id: newId(), packTemplateId, packTemplate, userId, isMarketList: false };
    packs.put(pack);
    return pack;
  }

  return {
    cards,
    stickers,
    packs,
    mintCard,
    mintSticker,
    addPack,

    /** Whether the template's edition still has an item to give. */
    canMint: ({ id, inCirculation }: Pick<CardTemplate, 'id' | 'inCirculation'>) =>
      inCirculation === 0 || mints.count(id) < inCirculation,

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
      const change = { ...entry, sender: person(item.userId), receiver: person(userId), created: date() };
      if ('history' in item) item.history.push(change);
      if ('cardTemplateId' in item) cards.move(item, userId);
      else if ('stickerTemplateId' in item) stickers.move(item, userId);
      else packs.move(item, userId);
    },

    /** Adds an entry about the present owner to a card's or sticker's history. */
    note(item: Card | Sticker, entry: Omit<CardHistoryEntry, 'created' | 'receiver'>) {
      item.history.push({ ...entry, receiver: person(item.userId), created: date() });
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
      const ownedCardIds = cards.copies(userId, cardTemplateId).map(({ id }) => id);
      return { ...template, minted, ownedCardIds };
    },
  };
}
