import type { CardTemplate, Team } from '@service/records';
import type { World } from '../world/World';
import { type CardDesign, drawCard, drawFoil } from './card';
import { lookOf } from './looks';
import { teamColour, teamMark } from './marks';
import type { Person } from './portrait';
import type { Drawing } from './svg';
import { signOf, solidIcon, weapon } from './things';

export function playerOf(
  { players, teams }: Pick<World['catalogue'], 'players' | 'teams'>,
  id: number,
): Person {
  const team = teams.find((one) => one.id === players.find((player) => player.id === id)?.teamId);
  return { seed: `player ${id}`, team: team && { name: team.name, colour: teamColour(team.name) } };
}

export const streamerOf = (id: number): Person => ({ seed: `streamer ${id}` });

/** Whoever a card or sticker shows. */
export function personOf(
  catalogue: World['catalogue'],
  { player, streamer }: Pick<CardTemplate, 'player' | 'streamer'>,
): Person | undefined {
  if (player) return playerOf(catalogue, player.playerId);
  return streamer && streamerOf(streamer.id);
}

/** A team's mark as the thing that its cards show. */
export const teamArt = ({ name, shortName }: Pick<Team, 'name' | 'shortName'>) =>
  `<g transform="translate(10 10) scale(3.8)">${teamMark(name, shortName)}</g>`;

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

function designOf(catalogue: World['catalogue'], template: CardTemplate): CardDesign {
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
    return { ...common, title: streamer.handle, subtitle, person: streamerOf(streamer.id) };
  }
  if (player) {
    return {
      ...common,
      title: player.handle,
      subtitle: [playerRole?.name, team?.name].filter(Boolean).join(' · '),
      role: playerRole?.name,
      mark,
      person: playerOf(catalogue, player.playerId),
      attached: cardType === 'relic' ? weapon(template.title) : undefined,
    };
  }
  return {
    ...common,
    // Most team cards leave their whole foot to the mint; a player's design of the same name doesn't.
    variation: treatment.variation.startsWith('faceit') ? treatment.variation : undefined,
    title: team?.name ?? template.title,
    subtitle: line,
    colour: team && teamColour(team.name),
    art: team && teamArt(team),
  };
}

/** The finished picture of a template, without what belongs to one copy. */
export function drawTemplate({ catalogue }: World, uuid: string, isSmall: boolean): Drawing | undefined {
  const template = catalogue.findCardTemplateByUuid(uuid);
  return template && drawCard({ ...designOf(catalogue, template), isSmall });
}

function designOfCard({ catalogue, items }: World, cardId: number): CardDesign | undefined {
  const card = items.cards.find(cardId);
  if (!card) return undefined;
  const template = items.template(card.cardTemplateId);
  return {
    ...designOf(catalogue, template),
    mint: template.limitedEdition
      ? `${card.mintNumber}/${template.minted}`
      : `${card.mintBatch}${card.mintNumber}`,
    level: template.level && card.level,
    signedBy: card.signatureImage?.match(/(\w+)\.png$/)?.[1],
  };
}

/** The finished picture of one card, with its mint and level. */
export function drawCardOf(world: World, cardId: number, isSmall = false): Drawing | undefined {
  const design = designOfCard(world, cardId);
  return design && drawCard({ ...design, isSmall });
}

/** Where that picture shimmers. */
export function drawFoilOf(world: World, cardId: number): Drawing | undefined {
  const design = designOfCard(world, cardId);
  return design && drawFoil(design);
}
