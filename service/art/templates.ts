/*
 * Turns catalogue records into designs for the card drawing functions. `designOf` describes what
 * belongs to a template, and `designOfCard` adds what belongs to one owned card: its mint number,
 * level and signature. Templates are looked up by uuid and cards by id, and an unknown one gives
 * `undefined` instead of a drawing. People are passed on as seeds, so a card and other images of
 * the same person can agree.
 */
import type { CardTemplate, Team } from '@service/records';
import type { World } from '../world/World';
import { type CardDesign, drawCard, drawFoil } from './card';
import { drawTeamLogo, teamColor } from './icons';
import { lookOf } from './looks';
import type { Person } from './portrait';
import type { Drawing } from './svg';
import { iconFor, solidIcon, weapon } from './things';

/**
 * The seed holds only the id, so a move to another team leaves it unchanged.
 */
export function playerOf(
  { players, teams }: Pick<World['catalogue'], 'players' | 'teams'>,
  id: number,
): Person {
  // An unknown player gives `undefined` here, which matches no team with an id, so the person has
  // no team.
  const team = teams.find((one) => one.id === players.find((player) => player.id === id)?.teamId);
  return { seed: `player ${id}`, team: team && { name: team.name, color: teamColor(team.name) } };
}

/**
 * The prefix keeps streamer 5 from sharing a seed with player 5.
 */
export const streamerOf = (id: number): Person => ({ seed: `streamer ${id}` });

export function personOf(
  catalogue: World['catalogue'],
  { player, streamer }: Pick<CardTemplate, 'player' | 'streamer'>,
): Person | undefined {
  if (player) return playerOf(catalogue, player.playerId);
  return streamer && streamerOf(streamer.id);
}

/** A team's logo, 400 x 400, for team cards. */
export const teamArt = ({ name, shortName }: Pick<Team, 'name' | 'shortName'>) =>
  `<g transform="translate(10 10) scale(3.8)">${drawTeamLogo(name, shortName)}</g>`;

/**
 * Only these words lead to a weapon. The outline is chosen later in `weapon`, so "Sniper Rifle"
 * passes here and gets the sniper outline there.
 */
const isWeapon = (name: string) => /rifle|pistol|knife/i.test(name);

/** The object on an insert card, 400 x 400. */
export const insertArt = (name: string, tier: string) =>
  isWeapon(name) ? weapon(name) : solidIcon(iconFor(name), lookOf(tier));

/** The height of a card's image, divided by its width. */
function ratioOf({ categoryId, properties }: CardTemplate) {
  // A missing season becomes `NaN` and gets the tallest ratio, like seasons before 2020. In
  // category 1, 2019 gives 1.67, 2021 gives 1.5 and 2022 gives 1.4.
  const season = Number(properties.season);
  if (categoryId > 2) return 1.4;
  if (Number.isNaN(season) || season < 2020) return 10 / 6;
  return season < 2022 ? 1.5 : 1.4;
}

/**
 * The order of the checks decides the layout: insert, streamer, player, and then team for whatever
 * is left.
 */
function designOf(catalogue: World['catalogue'], template: CardTemplate): CardDesign {
  const { treatment, cardType, player, team, streamer, insert, playerRole } = template;
  // Spread first in each design, so that a branch can override a value, as the team branch does
  // with `variation`.
  const common = {
    tier: treatment.tier,
    variation: treatment.variation,
    accentColor: treatment.accentColor,
    season: String(template.properties.season),
    ratio: ratioOf(template),
  };
  const logo = team && drawTeamLogo(team.name, team.shortName);
  // Don't repeat the tier, which the card shows anyway.
  const treatmentName = treatment.name === treatment.tier ? undefined : treatment.name;
  if (insert) {
    return {
      ...common,
      title: insert.name,
      subtitle: treatmentName,
      art: insertArt(insert.name, treatment.tier),
    };
  }
  if (streamer) {
    // Without a follower count the streamer's name is shown. The fixed locale gives "12,500
    // followers" whatever the server's language.
    const followers = template.streamerTwitch?.followers ?? 0;
    const subtitle = followers > 0 ? `${followers.toLocaleString('en-US')} followers` : streamer.name;
    return { ...common, title: streamer.handle, subtitle, person: streamerOf(streamer.id) };
  }
  // Empty parts are filtered out of the subtitle, so a player without a role or team gets no stray
  // separator.
  if (player) {
    return {
      ...common,
      title: player.handle,
      subtitle: [playerRole?.name, team?.name].filter(Boolean).join(' · '),
      role: playerRole?.name,
      logo,
      person: playerOf(catalogue, player.playerId),
      attached: cardType === 'relic' ? weapon(template.title) : undefined,
    };
  }
  return {
    ...common,
    // Except for one design, team cards use the default layout, which leaves the bottom free for the mint number.
    variation: treatment.variation.startsWith('faceit') ? treatment.variation : undefined,
    title: team?.name ?? template.title,
    subtitle: treatmentName,
    color: team && teamColor(team.name),
    art: team && teamArt(team),
  };
}

/**
 * A template has no owner, so its drawing carries no mint number, level or signature.
 */
export function drawTemplate({ catalogue }: World, uuid: string, isSmall: boolean): Drawing | undefined {
  const template = catalogue.findCardTemplateByUuid(uuid);
  return template && drawCard({ ...designOf(catalogue, template), isSmall });
}

function designOfCard({ catalogue, items }: World, cardId: number): CardDesign | undefined {
  const card = items.cards.find(cardId);
  if (!card) return undefined;
  const template = items.template(card.cardTemplateId);
  // A limited card reads like "7/100", another one like "A7" for batch "A". The signer is the
  // image's file name without ".png".
  return {
    ...designOf(catalogue, template),
    mint: template.limitedEdition
      ? `${card.mintNumber}/${template.minted}`
      : `${card.mintBatch}${card.mintNumber}`,
    level: template.level && card.level,
    signedBy: card.signatureImage?.match(/(\w+)\.png$/)?.[1],
  };
}

export function drawCardById(world: World, cardId: number, isSmall = false): Drawing | undefined {
  const design = designOfCard(world, cardId);
  return design && drawCard({ ...design, isSmall });
}

export function drawFoilById(world: World, cardId: number): Drawing | undefined {
  const design = designOfCard(world, cardId);
  return design && drawFoil(design);
}
