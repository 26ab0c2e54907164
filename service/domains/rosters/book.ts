/*
 * Holds the rosters and works out their figures. `rosterBook` is a map by id, filled from
 * `startingRosters`; both hold the same roster objects, so a rename shows in both, but deleting
 * from the map leaves the starting list whole. Ratings, salary, chemistry and map weights aren't
 * stored: `strengthOf` derives them from the slots each time a roster is shown.
 */
import type { Card, UltimateTeamRoster } from '@service/records';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { firstRosters, SALARY_CAP } from './firstRosters';
import { MAPS, mapProfiles } from './maps';

/** Total level bonus that a roster needs to reach levels 2 to 5. */
const LEVEL_STARTS = [1.5, 5.5, 9.5, 11.5];
const WRONG_ROLE_PENALTY = -0.04;
/** For each card whose team is already in the roster. */
const TEAMMATE_BONUS = 0.02;
const COMPATRIOT_BONUS = 0.01;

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
/** Counts the values that appeared before: 2 for a, a, a, b. */
const countRepeats = (values: readonly unknown[]) => values.length - new Set(values).size;

/** Also used for computer-controlled opponents. */
export function strengthOf(world: World, slots: readonly Slot[]): Omit<UltimateTeamRoster, 'id' | 'name'> {
  const { catalogue, items } = world;
  const players = slots.map(({ card }) => {
    const template = catalogue.cardTemplate(card.cardTemplateId);
    return { template, player: catalogue.findPlayer(template.player?.id ?? 0) };
  });
  // Rounding before the comparison with `LEVEL_STARTS` keeps tiny floating-point errors from
  // costing a level. A total of 6 passes 1.5 and 5.5, which makes level 3.
  const cardLevel = round(sum(slots.map(({ card }) => card.levelBonus)));
  const salary = sum(players.map(({ template }) => template.properties.salary ?? 0));
  // Filters the profiles rather than the slots, so a player who has two cards in the roster counts
  // once.
  const profiles = mapProfiles(world).filter(({ playerId }) =>
    players.some(({ player }) => player?.id === playerId),
  );
  const weightOf = (mapId: number) => {
    const weights = profiles.flatMap(({ properties }) =>
      properties.maps.filter((map) => map.mapId === mapId),
    );
    // Averages how far the weights are from 1: 1.1 and 0.96 give (0.1 - 0.04) / 2 = 0.03.
    return weights.length === 0 ? 0 : round(sum(weights.map(({ weight }) => weight - 1)) / weights.length, 3);
  };
  const misplaced = slots.filter(
    ({ roleId }, index) => players[index]?.player?.playerRoleId !== roleId,
  ).length;
  // Ratings are averaged on a scale ten times larger: 8.5 and 9 give 175 / 2, rounded to 88.
  // `Math.max` avoids dividing by zero for an empty roster.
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
      position: round(misplaced * WRONG_ROLE_PENALTY),
      countryChemistry: round(countRepeats(players.map(({ player }) => player?.country)) * COMPATRIOT_BONUS),
      teamChemistry: round(countRepeats(players.map(({ player }) => player?.teamId)) * TEAMMATE_BONUS),
      maps: slots.length === 0 ? [] : MAPS.map(({ id }) => ({ mapId: id, weight: weightOf(id) })),
    },
  };
}

/**
 * A full roster has one card for each role plus a flex card; a salary right at the cap still
 * qualifies.
 */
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

/** The rosters that users start with, even if deleted since: seeded matches and challenges need them. */
export const startingRosters = domainState((world) =>
  firstRosters(world).map((roster): Roster => ({ id: world.nextId('roster'), ...roster })),
);

export const rosterBook = domainState(
  (world) => new Map(startingRosters(world).map((roster) => [roster.id, roster])),
);
