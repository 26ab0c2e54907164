/*
 * Lets users list, create, rename, delete and fill rosters, and serves the maps and player
 * profiles. The roster routes work on the map from `rosterBook`, and changes to an existing roster
 * go through `own`, so users can edit just their own. A card's `status` has to follow its slot:
 * 'ult_team' while it's in one, 'available' once it leaves.
 */
import type { Input } from '../../core/Input';
import { notFound, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { PLAYER_ROLES } from '../../world/catalogue/people';
import { type Roster, rosterBook, shownRoster } from './book';
import { MAPS, mapProfiles } from './maps';

const MAX_ROSTERS = 6;
const MAX_NAME_LENGTH = 20;

/**
 * Spaces around the name don't count towards the limit and aren't stored.
 */
function nameOf(body: Input): string {
  const name = body.text('name').trim();
  return name.length > 0 && name.length <= MAX_NAME_LENGTH
    ? name
    : refuse(`Use 1 to ${MAX_NAME_LENGTH} characters for the name.`);
}

const isGame = (query: Input) => (query.number('categoryId') ?? 1) === 1;

export const rosters: Domain = ({ api, world }) => {
  const { items, catalogue } = world;
  const book = rosterBook(world);

  const of = (userId: number) => [...book.values()].filter((roster) => roster.userId === userId);
  const own = (path: Input, userId: number): Roster => {
    const roster = book.get(path.id('rosterId'));
    // Someone else's roster gets the same answer as one that doesn't exist.
    return roster?.userId === userId ? roster : notFound('This roster doesn’t exist.');
  };
  const respond = (roster: Roster) => ({ roster: shownRoster(world, roster) });

  api.get('ultimate-team/rosters', ({ query, user }) => ({
    rosters: isGame(query)
      ? of(query.number('userId') ?? user.id).map((roster) => shownRoster(world, roster))
      : [],
  }));

  api.post('ultimate-team/rosters', ({ body, user }) => {
    const name = nameOf(body);
    if (of(user.id).length >= MAX_ROSTERS) refuse(`You can have up to ${MAX_ROSTERS} rosters.`);
    const roster: Roster = { id: world.nextId('roster'), userId: user.id, name, slots: [] };
    book.set(roster.id, roster);
    return respond(roster);
  });

  api.patch('ultimate-team/rosters/:rosterId', ({ path, body, user }) => {
    const roster = own(path, user.id);
    roster.name = nameOf(body);
    return respond(roster);
  });

  api.delete('ultimate-team/rosters/:rosterId', ({ path, user }) => {
    const roster = own(path, user.id);
    // Without this, the cards would stay 'ult_team' and be refused by every other roster.
    for (const { card } of roster.slots) card.status = 'available';
    book.delete(roster.id);
  });

  api.post('ultimate-team/rosters/:rosterId/cards', ({ path, body, user }) => {
    const roster = own(path, user.id);
    const card = items.card(body.id('cardId'));
    const roleId = body.id('roleId');
    const isFlex = body.flag('isFlex') ?? false;
    // There's one flex slot whatever its role, and one normal slot per role.
    const isSame = (slot: Roster['slots'][number]) =>
      slot.isFlex === isFlex && (isFlex || slot.roleId === roleId);
    const before = roster.slots.find(isSame);
    // Must come before the status check, which would refuse the card because it's already in this
    // slot.
    if (before?.card === card) return respond(roster);

    if (!PLAYER_ROLES.some(({ id }) => id === roleId)) refuse('This role doesn’t exist.');
    if (card.userId !== user.id) refuse('This card isn’t yours.');
    if (card.status !== 'available') refuse('This card is in use.');
    if (!catalogue.cardTemplate(card.cardTemplateId).player) refuse('Only player cards can join a roster.');
    // Nothing changes until all checks have passed, so a refused request leaves the old card in
    // place.
    if (before) before.card.status = 'available';
    card.status = 'ult_team';
    roster.slots = [...roster.slots.filter((slot) => slot !== before), { card, roleId, isFlex }];
    return respond(roster);
  });

  api.get('ultimate-team/maps', ({ query }) => ({ maps: isGame(query) ? MAPS : [] }));

  api.get('ultimate-team/players', ({ query }) => {
    const players = isGame(query) ? mapProfiles(world) : [];
    return { players, rosters: players };
  });
};
