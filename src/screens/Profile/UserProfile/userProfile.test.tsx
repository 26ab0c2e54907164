import { marketBook } from '@service/domains/market/book';
import { shelves } from '@service/domains/showcase';
import { signIn } from '@service/testClient';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { userItemsChanged } from '@/data/queryHooks';
import type { GameLeaderboardEntry, UserWithFollowers } from '@/data/records';
import { openUserProfile } from '@/routes/profile';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { leaveEmpty, openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

async function openProfiles(...names: string[]) {
  const app = await openApp(() => undefined);
  const { users } = app.connection.world;
  for (const name of names) {
    await settle(() => openUserProfile(users.named(name).id));
    await screen.findByRole('heading', { name });
  }
  return app;
}

test('after closing a second profile, the first one still shows its own user', async () => {
  leaveEmpty('nuvra.trade.screens.CreateTrade');
  await openProfiles('rival', 'carefulcat');
  await press('Close');
  await press('TRADE');
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.trade.screens.CreateTrade',
    props: { otherUser: { username: 'rival' } },
  });
});

test('a profile shows that its user follows the signed-in user, even if that is new since the app started', async () => {
  const { connection } = await openProfiles('rival');
  await screen.findByText('Follows you');
  // With the category, the service sends the rank in that category.
  expect(connection.calls).toContain(
    `GET users/user/${connection.world.users.named('rival').id}?categoryId=1`,
  );
  await press('Close');
  await settle(() => openUserProfile(connection.world.users.named('carefulcat').id));
  await screen.findByRole('heading', { name: 'carefulcat' });
  expect(screen.queryByText('Follows you')).toBeNull();
  await press('Close');
  await connection.dev('follow', { user: 'carefulcat', other: 'collector' });
  await settle(() => openUserProfile(connection.world.users.named('carefulcat').id));
  await screen.findByText('Follows you');
});

test('users can’t follow, trade with or challenge themselves', async () => {
  await openProfiles('collector');
  expect(screen.queryByRole('button', { name: /TRADE|CHALLENGE|FOLLOW/ })).toBeNull();
});

test.each([
  ['works', undefined, 'FOLLOW', []],
  ['works, but the response is lost', { kind: 'lose' }, 'FOLLOW', []],
  ['never reaches the service', { kind: 'drop' }, 'FOLLOWING', [/No answer yet/]],
  ['is refused', { error: 'Not now.' }, 'FOLLOWING', [/Not now\./]],
])('if unfollowing a user %s, the button shows the actual state', async (_, fault, label, messages) => {
  const { connection, toasts, store } = await openProfiles('rival');
  const { id } = connection.world.users.named('rival');
  if (fault) await connection.dev('fault', { path: `followers/${id}/unfollow`, times: 1, ...fault });
  await press('FOLLOWING');
  await waitFor(() => expect(toasts()).toEqual(messages.map((text) => expect.stringMatching(text))));
  await screen.findByRole('button', { name: label, disabled: false });
  const following = store.getState().screens.nav.Search.following?.some((user) => user.id === id);
  const me = await signIn(connection.service);
  const { followers } = (await me.get<UserWithFollowers>(`users/user/${id}`)).data;
  expect([following, Boolean(followers.followingUserId)]).toEqual(Array(2).fill(label === 'FOLLOWING'));
});

test('a double tap on FOLLOW doesn’t unfollow the user again', async () => {
  const { connection } = await openProfiles('carefulcat');
  for (const [name, timestamp] of [
    ['FOLLOW', 10_000],
    ['FOLLOWING', 10_700],
  ] as const) {
    const button = await screen.findByRole('button', { name, disabled: false });
    await settle(() => fireEvent.press(button, { nativeEvent: { pageX: 300, pageY: 250, timestamp } }));
  }
  expect(connection.calls.filter((call) => call.startsWith('POST followers'))).toEqual([
    expect.stringMatching(/\/follow\b/),
  ]);
});

test('if a profile can’t be loaded, the user can close it or try again', async () => {
  const { connection } = await openApp(() => undefined);
  const { id } = connection.world.users.named('rival');
  await connection.dev('fault', { path: `users/user/${id}`, kind: 'drop' });
  await settle(() => openUserProfile(id));
  await screen.findByText('We couldn’t load this.');
  expect(screen.getByRole('button', { name: 'Close' })).toBeTruthy();
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByRole('heading', { name: 'rival' });
});

test('the profile of a deleted user only shows the reason and the close button', async () => {
  const { connection } = await openProfiles('rival');
  const { id } = connection.world.users.named('rival');
  await press('Close');
  await connection.dev('fault', { path: `users/user/${id}`, status: 404, error: 'This user has left.' });
  await settle(() => openUserProfile(id));
  await screen.findByText('This user has left.');
  expect(screen.queryByRole('button', { name: /TRADE|TRY AGAIN/ })).toBeNull();
  await press('Close');
});

test('while the showcase is loading, the user can trade, and the other blocks load too', async () => {
  const { connection } = await openApp(() => undefined);
  const { id } = connection.world.users.named('rival');
  const respond = holdNextAnswer(`showcase/${id}/main`);
  await settle(() => openUserProfile(id));
  await screen.findByRole('button', { name: 'TRADE' });
  expect(screen.queryByText('Showcase')).toBeNull();
  const asked = connection.calls.join();
  expect(asked).toContain(`market/listed/users/${id}`);
  expect(asked).toContain(`leaderboards/categories/1/users/${id}`);
  await settle(respond);
  await screen.findByText('Showcase');
  expect(connection.calls.filter((call) => call.includes('showcase'))).toHaveLength(1);
});

test('if a single block can’t be loaded, the others still show, and the user can retry it', async () => {
  const { connection } = await openApp(() => undefined);
  const { id } = connection.world.users.named('rival');
  await connection.dev('fault', { path: `showcase/${id}/*` });
  await settle(() => openUserProfile(id));
  await screen.findByText('We couldn’t load this.');
  await screen.findByRole('button', { name: 'TRADE' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');

  await press(/^(?!.*Sticker).*, [A-F]\d+$/, 0);
  await screen.findByText('TROPHY SCORE');
  await screen.findByText('RARITY');
});

test('a sold item disappears from the listings, and a button switches between the types of items', async () => {
  const { connection, user } = await openProfiles('rival');
  const { users, catalogue } = connection.world;
  const book = marketBook(connection.world);
  const listed = book.all().filter(({ sellerId, item }) => {
    const isSticker = 'stickerTemplateId' in item;
    const isOfRival = sellerId === users.named('rival').id;
    return isOfRival && isSticker && catalogue.stickerTemplate(item.stickerTemplateId).categoryId === 1;
  });
  const [first] = listed;
  if (!first) throw new Error('Nothing for sale');

  await press('CARDS');
  await screen.findByText(`${listed.length} Market Listings`);
  book.buy(user.id, first.marketId, first.price);
  await settle(userItemsChanged);
  await screen.findByText(`${listed.length - 1} Market Listings`);

  skipCooldown();
  await press('STICKERS');
  await screen.findByText(/^\d Market Listing/);
  skipCooldown();
  await settle(() => fireEvent.press(screen.getByRole('button', { name: 'PACKS' })));
  await screen.findByRole('button', { name: 'CARDS' });
});

test('on the user’s own profile, a press on a listing opens the list of their listings', async () => {
  leaveEmpty('nuvra.screens.market.sell');
  const { connection, user } = await openProfiles('collector');
  const listed = connection.world.items.cards.of(user.id).find(({ marketId }) => marketId);
  await press(new RegExp(`^${listed?.mintBatch}${listed?.mintNumber}`));
  expect(shownScreen().name).toBe('nuvra.screens.market.sell');
  await press('Close');
  expect(shownScreen().name).toBe('nuvra.profile.screens.UserProfile');
});

test('a profile shows the user’s game results, and a press on a showcase sticker opens it', async () => {
  const { connection } = await openProfiles('rival');
  const rival = connection.world.users.named('rival');
  const me = await signIn(connection.service);
  const { data: rows } = await me.get<GameLeaderboardEntry[]>(
    `ultimate-team/leaderboards/1/pve/user/${rival.id}?type=week`,
  );
  const own = rows.find(({ user }) => user.id === rival.id);
  await turnTo('Zarn PVE');
  await screen.findByText('PLAYED');
  for (const figure of [own?.rank, own?.wins, own?.losses]) screen.getAllByText(String(figure));

  const [sticker] = shelves(connection.world).get(rival.id)?.stickers ?? [];
  await press(new RegExp(`Sticker, .*, ${sticker?.mintBatch}${sticker?.mintNumber}$`));
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.profile.screens.ViewShowcaseItem',
    props: { item: { id: sticker?.id } },
  });
  await screen.findByText('TROPHY SCORE');
  expect(screen.queryByText('RARITY')).toBeNull();
});

test('a challenge from a profile goes to that user, and then the profile shows again', async () => {
  const { connection, toasts } = await openProfiles('rival');
  await press('CHALLENGE');
  await press(/Night Shift/);
  await press('SELECT ROSTER');
  await press(/^First Five/);
  await press('CONTINUE TO MAP BANS');
  for (const map of ['Quarry', 'Relay']) await press(map);
  await press('LOCK IN BANS');
  await press('SEND');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Challenge sent!.*rival/)]));
  expect(shownScreen().name).toBe('nuvra.profile.screens.UserProfile');
  const sent = connection.requests.findLast(({ method }) => method === 'POST');
  expect(await sent?.json()).toMatchObject({ userId: connection.world.users.named('rival').id });
});
