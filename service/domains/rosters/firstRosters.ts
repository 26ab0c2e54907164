/*
 * Chooses the cards for the rosters that exist from the start. `candidatesOf` collects a user's
 * usable player cards, and a strategy such as `ordinary` or `bestPaid` filters or orders them and
 * passes them to `lineUp`. `lineUps` calls these strategies one after the other, and since each
 * works on the cards still free, the order of the calls decides who gets what. `firstRosters` then
 * turns card ids into cards and marks them as used.
 */
import type { CardTemplate } from '@service/records';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { groupBy } from '../../world/groupBy';
import { memoizeBySeed } from '../../world/parts';
import { DEMO, RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import type { Roster, Slot } from './book';

export const SALARY_CAP = 45_000;

interface Candidate {
  cardId: number;
  rating: number;
  template: CardTemplate;
  playerId: number;
  teamId: number;
  roleId: number;
  salary: number;
}

type Place = Pick<Candidate, 'cardId' | 'roleId'> & Pick<Slot, 'isFlex'>;

/** Best rating first. */
function candidatesOf({ items, catalogue }: World, userId: number): Candidate[] {
  const candidates = items.cards.peek(userId).flatMap(({ id, rating = 0, cardTemplateId }): Candidate[] => {
    const template = catalogue.cardTemplate(cardTemplateId);
    const player = catalogue.findPlayer(template.player?.id ?? 0);
    if (template.cardType !== 'player' || template.categoryId !== 1 || !player) return [];
    // This is the player's `maxSalary`, while `strengthOf` adds up the salaries of the card
    // templates.
    const { id: playerId, teamId, playerRoleId: roleId, maxSalary: salary = 0 } = player;
    return [{ cardId: id, rating, template, playerId, teamId, roleId, salary }];
  });
  return candidates.sort((one, other) => other.rating - one.rating);
}

/** Picks the first suitable card for each role, and one more for any role. No player is picked twice. */
function lineUp(candidates: readonly Candidate[]): Place[] {
  const taken = new Set<number>();
  const pick = (roleId?: number) => {
    const found = candidates.find(
      (one) => !taken.has(one.playerId) && (roleId === undefined || one.roleId === roleId),
    );
    if (found) taken.add(found.playerId);
    return found;
  };
  // A role without a candidate is left out, so a short result means an incomplete roster.
  const places = PLAYER_ROLES.flatMap(({ id: roleId }): Place[] => {
    const found = pick(roleId);
    return found ? [{ cardId: found.cardId, roleId, isFlex: false }] : [];
  });
  // Picked after the roles, so it can't take a player that a role needs. It keeps the player's own
  // role and so costs no penalty for a wrong one.
  const flex = pick();
  return flex ? [...places, { cardId: flex.cardId, roleId: flex.roleId, isFlex: true }] : places;
}

/** Any five of these players stay within the salary cap. */
const isAffordable = ({ salary }: Candidate) => salary <= SALARY_CAP / 5;

const ordinary = (candidates: Candidate[]) => lineUp(candidates.filter(isAffordable));

const topBonusOf = ({ level }: CardTemplate) => level?.bonuses['5'] ?? 0;

/**
 * The sort is stable: cards with the same top bonus stay ordered by rating.
 */
const veterans = (candidates: Candidate[]) =>
  lineUp(
    candidates
      .filter(isAffordable)
      .sort((one, other) => topBonusOf(other.template) - topBonusOf(one.template)),
  );

const bestPaid = (candidates: Candidate[]) =>
  lineUp([...candidates].sort((one, other) => other.salary - one.salary));

/** Picks three teammates for an incomplete roster, and puts the last one in the wrong role. */
function unfinished(candidates: Candidate[]): Place[] {
  const teams = [...groupBy(candidates, ({ teamId }) => teamId).values()];
  // Takes the first team that can fill every role and the flex slot. If no team can, the roster
  // stays empty.
  const [one, other, misplaced] =
    teams.map(lineUp).find((places) => places.length > PLAYER_ROLES.length) ?? [];
  const last = PLAYER_ROLES.at(-1)?.id ?? 0;
  return one && other && misplaced ? [one, other, { ...misplaced, roleId: last }] : [];
}

/** Names for the rosters of users that no one can sign in as. Each name is used once. */
const OTHER_TEAMS = [
  ...['Sunday League', 'Five Alive', 'Lucky Draw', 'The Understudies', 'Rush Hour', 'Paper Planes'],
  ...['Old Guard', 'Last Orders', 'Quiet Corner', 'Plan B', 'Full Moon Five', 'Loose Change'],
];

const VETERANS = 'Veterans';

/** No card is in two rosters. */
const lineUps = memoizeBySeed((world: World) => {
  const chosen: { userId: number; name: string; places: Place[] }[] = [];
  const candidates = new Map<number, Candidate[]>();
  const freeOf = (userId: number) => {
    const playing = new Set(chosen.flatMap(({ places }) => places.map(({ cardId }) => cardId)));
    const own = candidates.get(userId) ?? candidatesOf(world, userId);
    candidates.set(userId, own);
    return own.filter(({ cardId }) => !playing.has(cardId));
  };
  const add = (userId: number, name: string, choose: (candidates: Candidate[]) => Place[]) =>
    void chosen.push({ userId, name, places: choose(freeOf(userId)) });

  const demo = world.users.byEmail(DEMO.email)?.id ?? 0;
  add(demo, 'First Five', ordinary);
  add(demo, VETERANS, veterans);
  add(demo, 'Big Names', bestPaid);
  add(demo, 'Next Season', unfinished);
  const rival = world.users.byEmail(RIVAL.email)?.id ?? 0;
  add(rival, 'Night Shift', ordinary);
  // Gets the next best cards, as those of 'Night Shift' are no longer free.
  add(rival, 'Day Shift', ordinary);

  const names = [...OTHER_TEAMS];
  for (const { id, email } of world.users.all()) {
    const [name] = names;
    // Checks for a full line-up before using up a name. A user with an email, or with too few
    // suitable cards, is passed over, and the name goes to a later user.
    if (email || !name || ordinary(freeOf(id)).length <= PLAYER_ROLES.length) continue;
    names.shift();
    add(id, name, ordinary);
  }
  return chosen;
});

export const firstRosters = (world: World): Omit<Roster, 'id'>[] =>
  lineUps(world).map(({ userId, name, places }) => {
    const slots = places.map(({ cardId, ...place }) => ({ card: world.items.card(cardId), ...place }));
    for (const { card } of slots) {
      // Changes the card itself in the world, so that it can't be added to another roster.
      card.status = 'ult_team';
      if (name !== VETERANS) continue;
      // Level and bonus are set together: `strengthOf` shows one and adds up the other.
      card.level = 5;
      card.levelBonus = topBonusOf(world.catalogue.cardTemplate(card.cardTemplateId));
    }
    return { userId, name, slots };
  });
