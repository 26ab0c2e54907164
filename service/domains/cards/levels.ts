import type { Card, UpgradeLevelCosts } from '@service/records';
import { refuse } from '../../core/Refusal';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';

/** How long the picture of a new level takes. */
const UPGRADE_TIME = 8000;

const isUpgrading = ({ status }: Card) => status === 'leveling' || status === 'ult_team_lvl';

/** The next level's price in each coin: none at the top, while an upgrade runs and for cards without levels. */
export function levelPrices({ catalogue }: World, card: Card): UpgradeLevelCosts {
  const { costs } = catalogue.cardTemplate(card.cardTemplateId).level ?? {};
  const next = String((card.level ?? 1) + 1);
  return isUpgrading(card)
    ? {}
    : { deruduvi: costs?.deruduvi?.[next], silvercoins: costs?.silvercoins?.[next] };
}

/** The card has its new level at once; only its new picture takes a while. */
export function beginUpgrade({ catalogue, items, clock, alerts }: World, card: Card, time = UPGRADE_TIME) {
  const { title, level: levels } = catalogue.cardTemplate(card.cardTemplateId);
  const { status, userId = 0 } = card;
  const level = (card.level ?? 1) + 1;
  const whileUpgrading = status === 'ult_team' ? 'ult_team_lvl' : 'leveling';
  card.level = level;
  card.levelBonus = levels?.bonuses[String(level)] ?? 0;
  card.status = whileUpgrading;
  items.note(card, { type: 'level-upgrade', value: level });
  clock.later(`Level ${level} of ${title}`, time, () => {
    // It may have left its roster or the market meanwhile.
    if (card.status === whileUpgrading) card.status = status;
    alerts.add(userId, 'card-level-upgraded', { itemName: title, level });
  });
  return level;
}

export function buyLevel(
  world: World,
  card: Card,
  userId: number,
  coin: 'deruduvi' | 'silvercoins',
  offered: number | undefined,
): number {
  const price = levelPrices(world, card)[coin];
  if (isUpgrading(card)) refuse('This card’s last upgrade is still in progress.');
  if (!price) return refuse('This card can’t be upgraded.');
  if (price !== offered) refuse('The price of this upgrade has changed.');
  const { title, categoryId } = world.catalogue.cardTemplate(card.cardTemplateId);
  world.funds.change(userId, { [coin]: -price }, 'Bought level', title);
  const level = beginUpgrade(world, card);
  advanceQuests(world, userId, 'levelUp', 1, categoryId);
  return level;
}
