/*
 * Connects the quest book to the API and the developer actions. The routes pass the id of the user
 * who makes the request, while the developer actions look a user up by name; both end in the same
 * book.
 */
import type { Domain } from '../../Domain';
import { quests as book } from './book';
import { GAME_QUESTS, QUESTS } from './plans';

export const quests: Domain = ({ api, world, dev }) => {
  const { users } = world;

  // Users can only load their own quests, whatever id the path has.
  api.get('achievements/:userId/user', ({ user, query }) => {
    const group = query.text('subGroup') || query.text('subgroup');
    return book(world).shownOf(user.id, query.number('categoryId') || 1, group === 'ut_game');
  });

  api.post('achievements/claim/:questId', ({ user, path }) => book(world).claim(user.id, path.id('questId')));
  api.post('achievements/:questId/claim', ({ user, path }) => book(world).claim(user.id, path.id('questId')));

  // The titles listed here are what `reach` searches by, so two quests must not share one.
  dev.action(
    'complete-quest',
    'Fill a quest’s progress',
    { user: 'collector', quest: [...QUESTS, ...GAME_QUESTS].map(({ title }) => title) },
    (input) => book(world).reach(users.named(input.text('user')).id, input.text('quest')),
  );
  dev.action(
    'end-quest-round',
    'End the daily or weekly quests now',
    { user: 'collector', round: ['daily', 'weekly'] },
    (input) =>
      book(world).endRound(
        users.named(input.text('user')).id,
        input.text('round') === 'weekly' ? 'weekly' : 'daily',
      ),
  );
};
