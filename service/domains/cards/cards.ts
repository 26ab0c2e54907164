/*
 * Routes requests about single cards to the modules for levels, redemption and tokens. Anyone
 * signed in can read a card or its level prices, but each route that changes a card first passes
 * through `ownCard`.
 */
import type { Input } from '../../core/Input';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { buyLevel, levelPrices } from './levels';
import { redeem } from './redemption';
import { seedStates } from './seedStates';
import { buyTokenStep, TOKEN_STEPS } from './tokens';

export const cards: Domain = ({ api, world }) => {
  const { items } = world;
  seedStates(world);

  const ownCard = (input: Input, name: string, userId: number) => {
    const card = items.card(input.id(name));
    return card.userId === userId ? card : refuse('This card isn’t yours.');
  };

  api.get('cards/:cardId', ({ path, user }) => items.whole(items.card(path.id('cardId')), user.id));
  api.get('cards/:cardId/upgrade-level-costs', ({ path }) =>
    levelPrices(world, items.card(path.id('cardId'))),
  );

  api.post('cards/upgrade-level', ({ body, user }) => {
    const card = ownCard(body, 'id', user.id);
    // 'deruduvi' and 'nuvcoins' are the same coin.
    const coin = ['silvercoins', 'deruduvi', 'nuvcoins'].find((name) => body.has(name));
    // If several coins are named, the first in the list above counts, so silvercoins win.
    if (!coin) return refuse('Please choose how to pay.');
    // The amount is still read under the name that was sent: `nuvcoins: 5` pays 5 of 'deruduvi'.
    const kind = coin === 'silvercoins' ? coin : 'deruduvi';
    return { level: buyLevel(world, card, user.id, kind, body.number(coin)) };
  });

  api.post('cards/redeem/:cardId', ({ path, body, user }) =>
    redeem(world, ownCard(path, 'cardId', user.id), body),
  );

  // Each entry of `TOKEN_STEPS` becomes a route named after its key.
  for (const [name, step] of Object.entries(TOKEN_STEPS)) {
    api.post(`cards/ethereum/${name}`, ({ body, user }) =>
      buyTokenStep(world, ownCard(body, 'id', user.id), user.id, step),
    );
  }
};
