import type { CardTemplate } from '@/data/records';
import type { World } from '../world/World';
import { type CardDesign, drawCard } from './card';
import { lookOf } from './looks';
import { teamMark } from './marks';
import type { Drawing } from './svg';
import { signOf, solidIcon, weapon } from './things';

/** Players and streamers look the same on every picture. */
export const playerSeed = (id: number) => `player ${id}`;
export const streamerSeed = (id: number) => `streamer ${id}`;

const isWeapon = (name: string) => /rifle|pistol|knife/i.test(name);

/** What lies on an insert card. */
export const insertArt = (name: string, tier: string) =>
  isWeapon(name) ? weapon(name) : solidIcon(signOf(name), lookOf(tier));

function ratioOf({ categoryId, properties }: CardTemplate) {
  const season = Number(properties.season);
  if (categoryId > 2) return 1.4;
  if (Number.isNaN(season) || season < 2020) return 10 / 6;
  return season < 2022 ? 1.5 : 1.4;
}

function designOf(template: CardTemplate): CardDesign {
  const { treatment, cardType, player, team, streamer, insert, playerRole } = template;
  const common = {
    tier: treatment.tier,
    variation: treatment.variation,
    accentColor: treatment.accentColor,
    season: String(template.properties.season),
    ratio: ratioOf(template),
  };
  const mark = team && teamMark(team.name, team.shortName);
  // Said once is enough.
  const line = treatment.name === treatment.tier ? undefined : treatment.name;
  if (insert) {
    return {
      ...common,
      title: insert.name,
      subtitle: line,
      art: insertArt(insert.name, treatment.tier),
    };
  }
  if (streamer) {
    const followers = template.streamerTwitch?.followers ?? 0;
    const subtitle = followers > 0 ? `${followers.toLocaleString('en-US')} followers` : streamer.name;
    return { ...common, title: streamer.handle, subtitle, portraitSeed: streamerSeed(streamer.id) };
  }
  if (player) {
    return {
      ...common,
      title: player.handle,
      subtitle: [playerRole?.name, team?.name].filter(Boolean).join(' · '),
      role: playerRole?.name,
      mark,
      portraitSeed: playerSeed(player.playerId),
      attached: cardType === 'relic' ? weapon(template.title) : undefined,
    };
  }
  return {
    ...common,
    // Most team cards leave their whole foot to the mint; a player's design of the same name doesn't.
    variation: treatment.variation.startsWith('faceit') ? treatment.variation : undefined,
    title: team?.name ?? template.title,
    subtitle: line,
    art: mark && `<g transform="translate(10 10) scale(3.8)">${mark}</g>`,
  };
}

/** The finished picture of a template, without what belongs to one copy. */
export async function drawTemplate(
  { catalogue }: World,
  uuid: string,
  isSmall: boolean,
): Promise<Drawing | undefined> {
  const template = catalogue.findCardTemplateByUuid(uuid);
  return template && drawCard({ ...designOf(template), isSmall });
}

/** The finished picture of one card, with its mint and level. */
export async function drawCardOf(
  { catalogue, items }: World,
  cardId: number,
  isSmall = false,
): Promise<Drawing | undefined> {
  const card = items.cards.find(cardId);
  const template = card && catalogue.findCardTemplate(card.cardTemplateId);
  if (!template) return undefined;
  const mint = `${card.mintBatch}${card.mintNumber}`;
  const signedBy = card.signatureImage?.match(/(\w+)\.png$/)?.[1];
  return drawCard({ ...designOf(template), mint, level: card.level, signedBy, isSmall });
}
