import type { Card, UltimateTeamRoster } from '@/data/records';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { part } from '../../world/parts';
import { DEMO, RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import { MAPS, mapProfiles } from './maps';

const SALARY_CAP = 45_000;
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
    rating:
      slots.length === 0 ? 0 : round(sum(slots.map(({ card }) => (card.rating ?? 0) * 10)) / slots.length, 1),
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
      maps: MAPS.map(({ id }) => ({ mapId: id, weight: weightOf(id) })),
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

/** Five of the user's free cards, one for each role and any other, within the salary cap. */
function draft({ items, catalogue }: World, userId: number): Slot[] {
  const free = items.cards.of(userId).flatMap((card) => {
    const { categoryId, player } = catalogue.cardTemplate(card.cardTemplateId);
    const known = catalogue.findPlayer(player?.id ?? 0);
    const isFit = card.status === 'available' && categoryId === 1 && known;
    return isFit && (known.maxSalary ?? 0) <= SALARY_CAP / 5 ? [{ card, known }] : [];
  });
  free.sort((one, other) => (other.card.rating ?? 0) - (one.card.rating ?? 0));

  const taken = new Set<number>();
  const pick = (isFit: (roleId: number) => boolean) => {
    const found = free.find(({ known }) => isFit(known.playerRoleId) && !taken.has(known.id));
    if (found) taken.add(found.known.id);
    return found;
  };
  const slots = PLAYER_ROLES.flatMap(({ id }) => {
    const found = pick((roleId) => roleId === id);
    return found ? [{ card: found.card, roleId: id, isFlex: false }] : [];
  });
  const flex = pick(() => true);
  return flex ? [...slots, { card: flex.card, roleId: flex.known.playerRoleId, isFlex: true }] : slots;
}

/** Some of the crowd look for opponents: one for each of these. */
const OTHER_TEAMS = [
  ...['Sunday League', 'Five Alive', 'Lucky Draw', 'The Understudies', 'Rush Hour', 'Paper Planes'],
  ...['Old Guard', 'Last Orders', 'Quiet Corner', 'Plan B', 'Full Moon Five', 'Loose Change'],
];

/** Everybody's rosters, by id. */
export const rosterBook = part((world) => {
  const rosters = new Map<number, Roster>();
  function add(userId: number, name: string, slots = draft(world, userId)) {
    const id = world.nextId('roster');
    for (const { card } of slots) card.status = 'ult_team';
    rosters.set(id, { id, userId, name, slots });
  }

  const ofPlayers = [
    { email: DEMO.email, names: ['First Five', 'Second Team'] },
    { email: RIVAL.email, names: ['Night Shift', 'Day Shift'] },
  ];
  for (const { email, names } of ofPlayers) {
    for (const name of names) add(world.users.byEmail(email)?.id ?? 0, name);
  }
  const names = [...OTHER_TEAMS];
  for (const { id, email } of world.users.all()) {
    const slots = email || names.length === 0 ? [] : draft(world, id);
    if (slots.length > PLAYER_ROLES.length) add(id, names.shift() ?? '', slots);
  }
  return rosters;
});
