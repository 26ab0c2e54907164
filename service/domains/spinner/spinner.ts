import type { SpinHistory, SpinPrize } from '@service/records';
import type { Input } from '../../core/Input';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { advanceQuests } from '../quests/book';
import { spins } from './book';
import { PRIZES, wheels } from './wheels';

/** After the wheel has stopped and its prize has been seen. */
const QUEST_DELAY = 12_000;

const categoryOf = (input: Input) => input.number('categoryId') || 1;

export const spinner: Domain = ({ api, world, dev }) => {
  const { users, clock } = world;

  api.get('spinner', ({ query }) => wheels(world)(categoryOf(query)));

  api.get('spinner/user', ({ user, query }) => spins(world).stateOf(user.id, categoryOf(query)));

  api.get(
    'spinner/history',
    ({ user, query }): SpinHistory => ({ spins: spins(world).of(user.id, categoryOf(query)).history }),
  );

  api.post('spinner/spin', ({ user, query, body }): SpinPrize => {
    const categoryId = categoryOf(query);
    if (body.number('spinnerId') !== wheels(world)(categoryId).id) refuse('This wheel is no longer there.');
    const prize = spins(world).turn(user.id, categoryId);
    clock.later('The quest of a spin', QUEST_DELAY, () =>
      advanceQuests(world, user.id, 'spin', 1, categoryId),
    );
    return prize;
  });

  api.post('spinner/buy-spin', ({ user, body }) => {
    const amount = body.number('amount') ?? 1;
    if (!Number.isInteger(amount) || amount < 1 || amount > 100) refuse('How many spins?');
    spins(world).buy(user.id, categoryOf(body), amount);
  });

  api.get('spinner/jackpot/last-winner', () => ({
    username: users.all().at(-1)?.username,
    created: clock.date(),
  }));

  const spinsOf = (input: Input) => spins(world).of(users.named(input.text('user')).id, categoryOf(input));

  dev.action('grant-spins', 'Grant spins', { user: 'collector', categoryId: 1, amount: 1 }, (input) => {
    const amount = input.number('amount') ?? 1;
    if (!Number.isInteger(amount) || amount < 1) refuse('How many?');
    spinsOf(input).granted += amount;
  });
  dev.action('free-spin', 'Make the free spin due now', { user: 'collector', categoryId: 1 }, (input) => {
    spinsOf(input).nextFree = clock.now();
  });
  const names = PRIZES.map(({ name }) => name);
  dev.action(
    'next-prize',
    'Choose the next prize of the wheel',
    { user: 'collector', categoryId: 1, prize: names },
    (input) => {
      if (!names.includes(input.text('prize'))) refuse('The wheel has no such prize.');
      spinsOf(input).next = input.text('prize');
    },
  );
};
