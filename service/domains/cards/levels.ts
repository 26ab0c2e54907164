import type { Card, UpgradeLevelCosts } from '@service/records';
import { refuse } from '../../core/Refusal';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';

/** How long rendering the image of a new level takes, in milliseconds. */
const UPGRADE_TIME = 8000;

const isUpgrading = ({ status }: Card) => status === 'leveling' || status === 'ult_team_lvl';

/** Returns no prices if the card can't be upgraded now: at the top level, during an upgrade, or if it has no levels. */
export function levelPrices({ catalogue }: World, card: Card): UpgradeLevelCosts {
  const { costs } = catalogue.cardTemplate(card.cardTemplateId).level ?? {};
  const next = String((card.level ?? 1) + 1);
  return isUpgrading(card)
    ? {}
    : { deruduvi: costs?.deruduvi?.[next], silvercoins: costs?.silvercoins?.[next] };
}

/** Gives the card its new level immediately. Its new image takes a while; until then the card is busy. */
export function beginUpgrade({ catalogue, items, clock, alerts }: World, card: Card, time = UPGRADE_TIME) {
  const { title, level: levels } = catalogue.cardTemplate(card.cardTemplateId);
  const { status, userId = 0 } = card;
  const level = (card.level ?? 1) + 1;
  const upgradingStatus = status === 'ult_team' ? 'ult_team_lvl' : 'leveling';
  card.level = level;
  card.levelBonus = levels?.bonuses[String(level)] ?? 0;
  card.status = upgradingStatus;
  items.note(card, { type: 'level-upgrade', value: level });
  clock.later(`Level ${level} of ${title}`, time, () => {
    // The card's status may have changed during the upgrade, for example if the card has left its roster.
    if (card.status === upgradingStatus) card.status = status;
    alerts.add(userId, 'card-level-upgraded', { itemName: title, level });
  });
  return level;
}

export function buyLevel(
  world: World,
  card: Card,
  userId: number,
  coin: 'deruduvi' | 'silvercoins',
  expectedPrice: number | undefined,
): number {
  const price = levelPrices(world, card)[coin];
  if (isUpgrading(card)) refuse('This card is still leveling up.');
  if (!price) return refuse('This card can’t be upgraded.');
  if (price !== expectedPrice) refuse('The price of this upgrade has changed.');
  const { title, categoryId } = world.catalogue.cardTemplate(card.cardTemplateId);
  world.funds.change(userId, { [coin]: -price }, 'Bought level', title);
  const level = beginUpgrade(world, card);
  advanceQuests(world, userId, 'levelUp', 1, categoryId);
  return level;
}
