/*
 * Turns one design and its treatment into card templates. `createCardTemplates` first works out
 * what all the cards share, such as tier, rarity and level. Inserts are then made directly from
 * their place in the list, while the other card types go through `pickSubjects`, which chooses the
 * people or teams to show. `createBase` supplies the common fields, and the branch for the card
 * type lays its own fields over them. Random values and ids are drawn along the way, so changing
 * the order of the calls changes the generated data.
 */
import type { CardTemplate, CardType, Treatment } from '@service/records';
import { cdnAddress } from '../addresses';
import type { Random } from '../random';
import { type Design, UNUSED_RELIC } from './designs';
import type { Frames } from './frames';
import { yearOf } from './frames';
import type { ImageFactory } from './images';
import { templateSizes } from './images';
import { portraitsFor, streamerFor, withTeam } from './layeredImages';
import type { CataloguePlayer, People } from './people';
import { PLAYER_ROLES } from './people';
import { isRendered, SEASONS, seasonRecord } from './seasons';
import { levelsOf, tierOf } from './tiers';
import { TUTORIAL_CARDS } from './tutorialCards';

interface Tools {
  random: Random;
  people: People;
  frames: Frames;
  imageFactory: ImageFactory;
}

/**
 * Relics fall through to the last line and show players, just like player cards. Inserts show
 * nobody, hence the empty list.
 */
function subjectsOf(cardType: CardType, categoryId: number, { players, teams, streamers }: People) {
  const ofCategory = <Subject extends { categoryId: number }>(list: Subject[]) =>
    list.filter((subject) => subject.categoryId === categoryId);
  if (cardType === 'team') return ofCategory(teams);
  if (cardType === 'streamer') return ofCategory(streamers);
  return cardType === 'insert' ? [] : ofCategory(players);
}

/**
 * Picks who is on the cards of a treatment (a card design): the players on the tutorial's cards if there are any, then
 * random ones.
 */
function pickSubjects({ cardType, amount }: Design, { categoryId, season, tier }: Treatment, tools: Tools) {
  const { people, random } = tools;
  // Drawn before the check for tutorial cards, so the random source is used in the same way
  // whether or not that check applies.
  const drawn = random.some<{ id: number }>(subjectsOf(cardType, categoryId, people), amount);
  if (cardType !== 'player' || categoryId !== 1 || season !== SEASONS[0]) return drawn;
  const handles = TUTORIAL_CARDS.filter((card) => card.tier === tier).map(({ handle }) => handle);
  // Handles are lowercased before the comparison, so the entries in `TUTORIAL_CARDS` must be in
  // lower case to match.
  const dealt = people.players.filter(({ handle }) => handles.includes(handle.toLowerCase()));
  // The tutorial's players come first so that the cut can't drop them in favour of random ones.
  // With an amount of 8, two dealt players and eight other drawn ones make ten, and the last two
  // drawn are cut. The set removes a player who is in both lists, which works by object identity.
  return [...new Set([...dealt, ...drawn])].slice(0, amount);
}

export function createCardTemplates(
  design: Design,
  treatment: Treatment,
  nextId: () => number,
  tools: Tools,
): CardTemplate[] {
  const { random, people, frames, imageFactory } = tools;
  const { cardType, amount } = design;
  const { categoryId, season } = treatment;
  const tier = tierOf(treatment.tier);
  // For unused relics, the designation replaces the tier's rarity, so they don't count as ordinary
  // cards of their tier.
  const rarity = treatment.designation === UNUSED_RELIC ? UNUSED_RELIC : tier.rarity;

  // Stays undefined for teams, streamers and inserts, which have no levels.
  const level = cardType === 'player' || cardType === 'relic' ? levelsOf(tier) : undefined;

  // Takes a new id and uuid on each call, so call it exactly once per template. The image and
  // model addresses are built from that uuid.
  function createBase(title: string): CardTemplate {
    const id = nextId();
    const uuid = random.uuid();
    const year = yearOf(season);
    const isMoving = treatment.tier === 'The Headliners' && season === '2022';
    return {
      id,
      uuid,
      title: `${title} | ${treatment.name}`,
      cardType,
      categoryId,
      treatmentId: treatment.id,
      treatment,
      properties: {
        season,
        date_start: `${year}-01-01T00:00:00.000Z`,
        date_end: `${year}-12-31T23:59:59.000Z`,
      },
      season: seasonRecord(season),
      rarity,
      cardRarity: rarity,
      card_rarity: rarity,
      inCirculation: tier.edition,
      limitedEdition: treatment.tier === 'Limited Editions',
      images: isRendered(season) || cardType === 'streamer' ? templateSizes(uuid) : undefined,
      models: isMoving
        ? { gltf: cdnAddress(`/model/${uuid}.gltf`), visualLogicJs: cdnAddress(`/model/${uuid}.js`) }
        : undefined,
      level,
      game: frames.game({ id: categoryId }, season),
      // Declare these fields although they are only set in copies of the template: in V8, adding a field to a copied
      // object is slow.
      minted: undefined,
      ownedCardIds: undefined,
      player: undefined,
      playerBack: undefined,
      playerRole: undefined,
      playerStats: undefined,
      playerStatsBack: undefined,
      playerStatsV2: undefined,
      blastStats: undefined,
      team: undefined,
      teamBack: undefined,
      streamer: undefined,
      streamerBack: undefined,
      streamerTwitch: undefined,
      insert: undefined,
      insertBack: undefined,
    };
  }

  function createPlayerTemplate(player: CataloguePlayer): CardTemplate {
    const template = createBase(player.handle);
    const team = people.teams.find(({ id }) => id === player.teamId);
    const frame = frames.player(player, season);
    const images = portraitsFor('player', frame, treatment, imageFactory);
    // Role ids start at 1 and the array at 0: role 1 is at index 0. An id outside the list gives
    // undefined, and the card then has no `playerRole`.
    const role = PLAYER_ROLES[player.playerRoleId - 1];
    const clip =
      treatment.variation === 'csgo_clip'
        ? [imageFactory.entry('player', player.id, 'clip', '/art/video/clip.mp4', treatment.id)]
        : [];
    // The order of the spreads matters. The template comes first, since its undefined placeholders
    // would otherwise erase the player's fields. `blastStats` comes after the stats to remove them
    // again unless the variation starts with 'blast': 'blast_istanbul_2018_player_card' keeps
    // them, 'full_2019' doesn't.
    return {
      ...template,
      ...frames.stats(player, season),
      blastStats: treatment.variation.startsWith('blast')
        ? frames.stats(player, season).blastStats
        : undefined,
      properties: { salary: player.maxSalary, ...template.properties },
      player: { ...frame, images, videos: clip },
      playerBack: { images: player.images },
      playerRole: role && { name: role.name, gameSideIcon: `/art/role/${role.id}/side.png` },
      team: team && frames.team(team, season),
      teamBack: team && { images: team.images },
    };
  }

  if (cardType === 'insert') {
    return Array.from({ length: amount }, (_, place) => {
      // Treatment 12 with two inserts gives the ids 120 and 121. With more than ten inserts, the
      // ids would run into those of treatment 13.
      const insert = frames.insert(treatment.id * 10 + place, treatment.tier, place, season);
      const template = createBase(insert.name);
      // Every second redeemable card is for something sent by mail, so the app asks for an address.
      const properties = insert.isRedeemable
        ? { external_item: place % 2 === 0, ...template.properties }
        : template.properties;
      return { ...template, properties, insert, insertBack: { images: insert.images } };
    });
  }
  // `pickSubjects` promises no more than an id, so each branch looks up the full record. An empty
  // array makes `flatMap` skip a subject that isn't found.
  return pickSubjects(design, treatment, tools).flatMap(({ id }) => {
    // The team's version of the treatment replaces `treatment`, while `treatmentId` from the base
    // still names the shared one.
    if (cardType === 'team') {
      const team = people.teams.find((one) => one.id === id);
      if (!team) return [];
      return {
        ...createBase(team.name),
        treatment: withTeam(treatment, team.id),
        team: frames.team(team, season),
        teamBack: { images: team.images },
      };
    }
    if (cardType === 'streamer') {
      const streamer = people.streamers.find((one) => one.id === id);
      if (!streamer) return [];
      return {
        ...createBase(streamer.handle),
        streamer: streamerFor(frames.streamer(streamer, season), treatment, imageFactory),
        streamerBack: { images: streamer.images },
        streamerTwitch: { followers: streamer.followers },
      };
    }
    // Players and relics both end up here.
    const player = people.players.find((one) => one.id === id);
    return player ? createPlayerTemplate(player) : [];
  });
}
