import type { Card, UltimateTeamRoster } from '@service/records';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { part } from '../../world/parts';
import type { World } from '../../world/World';
import { firstRosters, SALARY_CAP } from './firstRosters';
import { MAPS, mapProfiles } from './maps';

/** The sums of level bonuses from which a roster has the levels 2 to 5. */
const LEVEL_STARTS = [1.5, 5.5, 9.5, 11.5];
const WRONG_ROLE = -0.04;
/** For every card beyond the first of the same team or country. */
const TEAMMATE = 0.02;
const COMPATRIOT = 0.01;

export interface Slot {
  card: Card;
  roleId: number;
  isFlex: boolean;
}

export interface Roster {
  id: number;
  userId: number;
  name: string;
  slots: Slot[];
}

const round = (value: number, digits = 2) => Number(value.toFixed(digits));
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
/** How many stand beside others of their kind: for a, a, a, b it is 2. */
const repeated = (values: readonly unknown[]) => values.length - new Set(values).size;

/** What a set of cards is worth in a match; the service's own opponents are reckoned the same way. */
export function strengthOf(world: World, slots: readonly Slot[]): Omit<UltimateTeamRoster, 'id' | 'name'> {
  const { catalogue, items } = world;
  const players = slots.map(({ card }) => {
    const template = catalogue.cardTemplate(card.cardTemplateId);
    return { template, player: catalogue.findPlayer(template.player?.id ?? 0) };
  });
  const cardLevel = round(sum(slots.map(({ card }) => card.levelBonus)));
  const salary = sum(players.map(({ template }) => template.properties.salary ?? 0));
  const profiles = mapProfiles(world).filter(({ playerId }) =>
    players.some(({ player }) => player?.id === playerId),
  );
  const weightOf = (mapId: number) => {
    const weights = profiles.flatMap(({ properties }) =>
      properties.maps.filter((map) => map.mapId === mapId),
    );
    return weights.length === 0 ? 0 : round(sum(weights.map(({ weight }) => weight - 1)) / weights.length, 3);
  };
  const misplaced = slots.filter(
    ({ roleId }, place) => players[place]?.player?.playerRoleId !== roleId,
  ).length;
  return {
    rating: Math.round(sum(slots.map(({ card }) => (card.rating ?? 0) * 10)) / Math.max(1, slots.length)),
    level: LEVEL_STARTS.filter((start) => cardLevel >= start).length + 1,
    salary,
    salaryOverLimit: salary > SALARY_CAP,
    cards: slots.map(({ card, roleId, isFlex }) => ({
      card: items.shown(card),
      roleId,
      isFlex,
      cardLevel: card.level ?? 1,
    })),
    stats: {
      cardLevel,
      position: round(misplaced * WRONG_ROLE),
      countryChemistry: round(repeated(players.map(({ player }) => player?.country)) * COMPATRIOT),
      teamChemistry: round(repeated(players.map(({ player }) => player?.teamId)) * TEAMMATE),
      maps: slots.length === 0 ? [] : MAPS.map(({ id }) => ({ mapId: id, weight: weightOf(id) })),
    },
  };
}

export const isPlayable = ({
  cards,
  salaryOverLimit,
}: Pick<UltimateTeamRoster, 'cards' | 'salaryOverLimit'>) =>
  cards.length === PLAYER_ROLES.length + 1 && !salaryOverLimit;

export const shownRoster = (world: World, { id, name, slots }: Roster): UltimateTeamRoster => ({
  id,
  name,
  ...strengthOf(world, slots),
});

/** What everybody begins with. The past was played with these, whatever has become of them since. */
export const startingRosters = part((world) =>
  firstRosters(world).map((roster): Roster => ({ id: world.nextId('roster'), ...roster })),
);

/** Everybody's rosters, by id. */
export const rosterBook = part(
  (world) => new Map(startingRosters(world).map((roster) => [roster.id, roster])),
);
