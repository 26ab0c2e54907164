import type { Card } from '@service/records';
import { isRelic } from '../../world/relics';
import { DEMO } from '../../world/seedUsers';
import { DAY, HOUR } from '../../world/time';
import type { World } from '../../world/World';
import { marketBook } from '../market/book';
import { rosterBook } from '../rosters/book';
import { addFullHistory } from './fullHistory';
import { beginUpgrade } from './levels';
import { beginRedemption } from './redemption';
import { beginTokenStep, endTokenStep, TOKEN_STEPS } from './tokens';

/** Keeps temporary states long enough to look at them. The development page can end them early. */
const LONG_TIME = 12 * HOUR;

export function seedStates(world: World) {
  const { items, users, catalogue, clock } = world;
  const demo = users.byEmail(DEMO.email);
  if (!demo) return;
  const free = items.cards
    .peek(demo.id)
    .filter(({ cardTemplateId, status }) => {
      const { categoryId, season, level } = catalogue.cardTemplate(cardTemplateId);
      return status === 'available' && categoryId === 1 && season.id === '2022' && level;
    })
    // Use the weakest cards, so that the best ones stay available.
    .sort((one, other) => (one.rating ?? 0) - (other.rating ?? 0));
  const next = (change: (card: Card) => void) => {
    const card = free.shift();
    if (card) change(items.card(card.id));
  };

  const reach = (level: number) => (card: Card) => {
    card.level = level;
    card.levelBonus = catalogue.cardTemplate(card.cardTemplateId).level?.bonuses[String(level)] ?? 0;
  };
  for (const level of [2, 2, 3, 3, 4, 5]) next(reach(level));
  const withToken = (change: (card: Card) => void) =>
    next((card) => {
      clock.ago(DAY, () => endTokenStep(world, card, TOKEN_STEPS.create));
      change(card);
    });
  const withTokenInWallet = (change: (card: Card) => void) =>
    withToken((card) => {
      clock.ago(HOUR, () => endTokenStep(world, card, TOKEN_STEPS['enable-trading']));
      change(card);
    });
  next((card) => beginUpgrade(world, card, LONG_TIME));
  next((card) => beginTokenStep(world, card, TOKEN_STEPS.create, LONG_TIME));
  withToken(() => {});
  withToken((card) => beginTokenStep(world, card, TOKEN_STEPS['enable-trading'], LONG_TIME));
  withTokenInWallet((card) => beginTokenStep(world, card, TOKEN_STEPS['disable-trading'], LONG_TIME));
  withTokenInWallet(() => {});
  next((card) => {
    reach(2)(card);
    addFullHistory(world, card);
  });

  const playing = [...rosterBook(world).values()].filter(({ userId }) => userId === demo.id).at(-1);
  const [{ card } = { card: undefined }] = playing?.slots ?? [];
  if (card) beginUpgrade(world, card, LONG_TIME);

  const toRedeem = items.cards
    .peek(demo.id)
    .filter(({ cardTemplateId }) => catalogue.cardTemplate(cardTemplateId).insert?.isRedeemable);
  const [redeeming] = toRedeem.length > 1 ? toRedeem : [];
  if (redeeming) beginRedemption(world, items.card(redeeming.id), LONG_TIME);

  // A player card that comes with an item the player used in a game. Packs rarely contain one.
  const usedRelic = catalogue.cardTemplates.find((one) => one.cardType === 'player' && isRelic(one));
  if (usedRelic) clock.ago(30 * DAY, () => void items.mintCard(usedRelic.id, demo.id));

  // Do this last: it creates the market, which could put cards up for sale that are needed above.
  seedStickerStates(world, demo.id);
}

/** Seeds a sticker that is for sale, and some with an Ethereum token, which users can only create for cards. */
function seedStickerStates(world: World, userId: number) {
  const [listed, ...withToken] = world.items.stickers
    .of(userId)
    .filter(({ status }) => status === 'available')
    .slice(0, 3);
  if (listed) marketBook(world).list(userId, 'sticker', listed.id, 3.5, null);
  for (const sticker of withToken) endTokenStep(world, sticker, TOKEN_STEPS.create);
  const [inWallet] = withToken;
  if (inWallet) endTokenStep(world, inWallet, TOKEN_STEPS['enable-trading']);
}
