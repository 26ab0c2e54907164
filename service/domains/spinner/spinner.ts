import type { SpinHistory, SpinPrize } from '@service/records';
import type { Input } from '../../core/Input';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { advanceQuests } from '../quests/book';
import { spins } from './book';
import { PRIZES, wheels } from './wheels';

/** In milliseconds. A spin counts for quests only after the app has shown its prize. */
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
    if (body.number('spinnerId') !== wheels(world)(categoryId).id)
      refuse('This wheel is no longer available.');
    const prize = spins(world).turn(user.id, categoryId);
    clock.later('The quest of a spin', QUEST_DELAY, () =>
      advanceQuests(world, user.id, 'spin', 1, categoryId),
    );
    return prize;
  });

  api.post('spinner/buy-spin', ({ user, body }) => {
    const amount = body.number('amount') ?? 1;
    if (!Number.isInteger(amount) || amount < 1 || amount > 100)
      refuse('You can buy up to 100 spins at once.');
    spins(world).buy(user.id, categoryOf(body), amount);
  });

  api.get('spinner/jackpot/last-winner', () => ({
    username: users.all().at(-1)?.username,
    created: clock.date(),
  }));

  const spinsOf = (input: Input) => spins(world).of(users.named(input.text('user')).id, categoryOf(input));

  dev.action('grant-spins', 'Give spins', { user: 'collector', categoryId: 1, amount: 1 }, (input) => {
    const amount = input.number('amount') ?? 1;
    if (!Number.isInteger(amount) || amount < 1) refuse('Please enter how many spins to give.');
    spinsOf(input).granted += amount;
  });
  dev.action(
    'free-spin',
    'Make the free spin available now',
    { user: 'collector', categoryId: 1 },
    (input) => {
      spinsOf(input).nextFree = clock.now();
    },
  );
  const names = PRIZES.map(({ name }) => name);
  dev.action(
    'next-prize',
    'Choose the wheel’s next prize',
    { user: 'collector', categoryId: 1, prize: names },
    (input) => {
      if (!names.includes(input.text('prize'))) refuse('The wheel doesn’t have this prize.');
      spinsOf(input).next = input.text('prize');
    },
  );
};
