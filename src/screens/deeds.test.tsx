import { tradeBook } from '@service/domains/trades/book';
import type { Card } from '@service/records';
import { signIn } from '@service/testClient';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Showcase, UserWithFollowers } from '@/data/records';
import { openRequestResetPassword } from '@/routes/auth';
import { openTokenize } from '@/routes/blockchain';
import { confirmShowcase } from '@/routes/collection';
import { openUserProfile } from '@/routes/profile';
import { openCreateTrade, openTradeDetails, openTransferRequest } from '@/routes/trade';
import { openApp, openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { toggleCard } from './Trade/CreateTrade/toggleCard';

/** What somebody is about to do, on the screen for it. */
interface Deed {
  connection: Connection;
  /** Of the call that carries it. */
  path: string;
  /** Can be done again when it has failed. */
  act: () => Promise<void>;
  /** As the service has it. */
  isDone: () => boolean | Promise<boolean>;
  /** The latest word about it. */
  told: () => string | undefined;
}

async function start() {
  const app = await openApp(() => undefined);
  const { world } = app.connection;
  const told = () => {
    const { title, subtitle } = app.store.getState().notifications.at(-1) ?? {};
    return title && `${title}: ${subtitle}`;
  };
  const ofUser = (isWanted: (card: Card) => boolean) => {
    const card = world.items.cards.of(app.user.id).find(isWanted);
    if (!card) throw new Error('No such card');
    return card;
  };
  return { ...app, world, rival: world.users.named('rival'), book: tradeBook(world), told, ofUser };
}

async function sendOffer(): Promise<Deed> {
  const { connection, store, world, user, rival, book, told } = await start();
  await settle(() => openCreateTrade({ _id: rival.id, name: 'rival', avatar: '' }));
  for (const [owner, direction] of [[user, 'out'] as const, [rival, 'in'] as const]) {
    const card = world.items.cards.of(owner.id).find(({ status }) => status === 'available');
    await settle(() => card && store.dispatch(toggleCard({ cardId: card.id, direction })));
  }
  const count = () => book.of(rival.id, 'open').length;
  const before = count();
  const act = () => press('SEND OFFER');
  return { connection, path: 'trade/create-offer', act, isDone: () => count() > before, told };
}

/** An open trade with the second player, and the buttons that answer it. */
const answerTrade =
  (call: 'accept' | 'decline', isOwn: boolean, transfer: boolean, ...buttons: string[]) =>
  async (): Promise<Deed> => {
    const { connection, user, book, told } = await start();
    const trade = book
      .of(user.id, 'open')
      .find((one) => (one.offeredBy === user.id) === isOwn && one.transfer === transfer);
    if (!trade) throw new Error('No such trade');
    await settle(() =>
      transfer ? openTransferRequest(trade.id, isOwn ? 'out' : 'in') : openTradeDetails(trade.id),
    );
    const act = async () => {
      for (const button of buttons) await press(button);
    };
    const status = { accept: 'accepted', decline: isOwn ? 'cancelled' : 'declined' }[call];
    return { connection, path: `trade/${call}-offer`, act, isDone: () => trade.status === status, told };
  };

async function addToShowcase(): Promise<Deed> {
  const { connection, user, ofUser, told } = await start();
  const me = await signIn(connection.service);
  const shown = async () =>
    ((await me.get<Showcase>(`showcase/${user.id}/main`)).data.cards ?? []).map(({ id }) => id);
  const before = await shown();
  const { id: cardId } = ofUser(({ id }) => !before.includes(id));
  await settle(() => confirmShowcase({ type: 'card', cardId, isCardInShowcase: false }));
  const isDone = async () => (await shown()).includes(cardId);
  return { connection, path: 'showcase/update2', act: () => press('CONFIRM'), isDone, told };
}

async function unfollow(): Promise<Deed> {
  const { connection, rival, told } = await start();
  const me = await signIn(connection.service);
  await settle(() => openUserProfile(rival.id));
  const isDone = async () =>
    !(await me.get<UserWithFollowers>(`users/user/${rival.id}`)).data.followers.followingUserId;
  return {
    connection,
    path: `followers/${rival.id}/unfollow`,
    act: () => press('FOLLOWING'),
    isDone,
    // The button itself tells that it is done.
    told: () => (screen.queryByRole('button', { name: 'FOLLOW' }) ? 'no longer' : told()),
  };
}

async function tokenize(): Promise<Deed> {
  const { connection, ofUser, told } = await start();
  const card = ofUser(({ ethStatus, status }) => ethStatus === 'none' && status === 'available');
  const act = async () => {
    await settle(() => openTokenize(card));
    await press('CONTINUE');
  };
  return {
    connection,
    path: 'cards/ethereum/create',
    act,
    isDone: () => card.ethStatus === 'creating',
    told,
  };
}

async function resetPassword(): Promise<Deed> {
  const { connection } = await openSignedOut(() =>
    openRequestResetPassword(shownScreen().key, 'rival@nuvra.test'),
  );
  await press('REQUEST PASSWORD RESET');
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  await screen.findByText('RESET PASSWORD');
  type('Verification code', connection.world.outbox.mails[0]?.code ?? '');
  type('New Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  const { users } = connection.world;
  const words = /Password Reset Successful|Not now\.|No connection/;
  return {
    connection,
    path: 'auth/reset-password',
    act: () => press('RESET PASSWORD'),
    isDone: () => users.hasPassword(users.named('rival'), 'sunset77'),
    told: () => screen.queryByText(words)?.props.children,
  };
}

const DEEDS: [deed: string, prepare: () => Promise<Deed>, done: RegExp][] = [
  ['an offer', sendOffer, /^Trade offer sent/],
  [
    'accepting an offer',
    answerTrade('accept', false, false, 'ACCEPT OFFER', 'ACCEPT TRADE'),
    /^You have accepted the trade/,
  ],
  ['declining an offer', answerTrade('decline', false, false, 'DECLINE', 'DECLINE TRADE'), /^Trade Declined/],
  [
    'withdrawing an offer',
    answerTrade('decline', true, false, 'WITHDRAW OFFER', 'WITHDRAW TRADE'),
    /^Trade Withdrawn/,
  ],
  [
    'handing a card over',
    answerTrade('accept', false, true, 'ACCEPT', 'ACCEPT REQUEST'),
    /^Transfer request accepted/,
  ],
  ['a card for the showcase', addToShowcase, /^Successfully added card/],
  ['no longer following', unfollow, /^no longer$/],
  ['a token', tokenize, /^Tokenization successfully started/],
  ['a forgotten password', resetPassword, /^Password Reset Successful$/],
];

describe.each(DEEDS)('%s', (_, prepare, done) => {
  test('is done though the answer is lost', async () => {
    const { connection, path, act, isDone, told } = await prepare();
    await connection.dev('fault', { path, kind: 'lose', times: 1 });
    await act();
    await waitFor(() => expect(told()).toMatch(done));
    expect(await isDone()).toBe(true);
  });

  test.each([
    ['lost on its way', { kind: 'drop' }, /Nothing has changed|No connection/],
    ['refused', { kind: 'refuse', error: 'Not now.' }, /Not now\./],
  ])('that is %s is told as not done, and can be tried again', async (__, fault, failure) => {
    const { connection, path, act, isDone, told } = await prepare();
    await connection.dev('fault', { path, times: 1, ...fault });
    await act();
    await waitFor(() => expect(told()).toMatch(failure));
    expect(await isDone()).toBe(false);
    skipCooldown();
    await act();
    await waitFor(() => expect(told()).toMatch(done));
    expect(await isDone()).toBe(true);
  });
});
