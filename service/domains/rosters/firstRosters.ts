import type { Card, CardTemplate } from '@service/records';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { groupBy } from '../../world/groupBy';
import { DEMO, RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import type { Roster, Slot } from './book';

export const SALARY_CAP = 45_000;

interface Candidate {
  card: Card;
  template: CardTemplate;
  playerId: number;
  teamId: number;
  roleId: number;
  salary: number;
}

/** The user's free player cards, the best rated first. */
function candidatesOf({ items, catalogue }: World, userId: number): Candidate[] {
  const free = items.cards.of(userId).flatMap((card): Candidate[] => {
    const template = catalogue.cardTemplate(card.cardTemplateId);
    const player = catalogue.findPlayer(template.player?.id ?? 0);
    const isFit = template.cardType === 'player' && template.categoryId === 1;
    if (card.status !== 'available' || !isFit || !player) return [];
    const { id: playerId, teamId, playerRoleId: roleId, maxSalary: salary = 0 } = player;
    return [{ card, template, playerId, teamId, roleId, salary }];
  });
  return free.sort((one, other) => (other.card.rating ?? 0) - (one.card.rating ?? 0));
}

/** One card for each role and any other, always the first that fits, and no player twice. */
function lineUp(candidates: readonly Candidate[]): Slot[] {
  const taken = new Set<number>();
  const pick = (roleId?: number) => {
    const found = candidates.find(
      (one) => !taken.has(one.playerId) && (roleId === undefined || one.roleId === roleId),
    );
    if (found) taken.add(found.playerId);
    return found;
  };
  const slots = PLAYER_ROLES.flatMap(({ id: roleId }): Slot[] => {
    const found = pick(roleId);
    return found ? [{ card: found.card, roleId, isFlex: false }] : [];
  });
  const flex = pick();
  return flex ? [...slots, { card: flex.card, roleId: flex.roleId, isFlex: true }] : slots;
}

/** Five players whose salaries can't exceed the cap together. */
const isAffordable = ({ salary }: Candidate) => salary <= SALARY_CAP / 5;

const ordinary = (candidates: Candidate[]) => lineUp(candidates.filter(isAffordable));

/** Cards whose levels raise them most, and all at the highest. */
function veterans(candidates: Candidate[]): Slot[] {
  const topBonus = ({ template }: Candidate) => template.level?.bonuses['5'] ?? 0;
  const slots = lineUp(candidates.filter(isAffordable).sort((one, other) => topBonus(other) - topBonus(one)));
  for (const { card } of slots) {
    card.level = 5;
    card.levelBonus = candidates.filter((one) => one.card === card).map(topBonus)[0] ?? 0;
  }
  return slots;
}

const bestPaid = (candidates: Candidate[]) =>
  lineUp([...candidates].sort((one, other) => other.salary - one.salary));

/** Three team-mates, the last of them in somebody else's place. */
function unfinished(candidates: Candidate[]): Slot[] {
  const teams = [...groupBy(candidates, ({ teamId }) => teamId).values()];
  const [one, other, misplaced] = teams.map(lineUp).find((slots) => slots.length > PLAYER_ROLES.length) ?? [];
  const last = PLAYER_ROLES.at(-1)?.id ?? 0;
  return one && other && misplaced ? [one, other, { ...misplaced, roleId: last }] : [];
}

/** Some of the crowd look for opponents: one for each of these. */
const OTHER_TEAMS = [
  ...['Sunday League', 'Five Alive', 'Lucky Draw', 'The Understudies', 'Rush Hour', 'Paper Planes'],
  ...['Old Guard', 'Last Orders', 'Quiet Corner', 'Plan B', 'Full Moon Five', 'Loose Change'],
];

/** What everybody plays with at the start. The demonstration user has a roster of every kind. */
export function firstRosters(world: World): Omit<Roster, 'id'>[] {
  const rosters: Omit<Roster, 'id'>[] = [];
  const add = (userId: number, name: string, choose: (candidates: Candidate[]) => Slot[]) => {
    const slots = choose(candidatesOf(world, userId));
    for (const { card } of slots) card.status = 'ult_team';
    rosters.push({ userId, name, slots });
  };

  const demo = world.users.byEmail(DEMO.email)?.id ?? 0;
  add(demo, 'First Five', ordinary);
  add(demo, 'Veterans', veterans);
  add(demo, 'Big Names', bestPaid);
  add(demo, 'Next Season', unfinished);
  const rival = world.users.byEmail(RIVAL.email)?.id ?? 0;
  add(rival, 'Night Shift', ordinary);
  add(rival, 'Day Shift', ordinary);

  const names = [...OTHER_TEAMS];
  for (const { id, email } of world.users.all()) {
    const [name] = names;
    if (email || !name || ordinary(candidatesOf(world, id)).length <= PLAYER_ROLES.length) continue;
    names.shift();
    add(id, name, ordinary);
  }
  return rosters;
}
