/*
 * Runs the redeem screen inside the whole app against a local service. A typical test opens a code
 * through openLink, waits for the title or toast that the user would see, then checks what the
 * screen can't show: who owns the card in the service, and which requests were sent. Where order
 * matters, holdNextAnswer keeps an answer back until the test releases it.
 */
import type { ServiceOptions } from '@service/createService';
import { tradeBook } from '@service/domains/trades/book';
import { screen, waitFor } from '@testing-library/react-native';
import { backNavigation } from '@/navigation/backNavigation';
import { openRedeemCard } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';

// Jest moves this call above the imports, so the factory loads Text itself. The text it draws lets
// a test see that the scanner is open.
jest.mock('@/platform/QrScanner', () => {
  const { Text } = jest.requireActual('react-native');
  return { QrScanner: () => <Text>The camera</Text> };
});

/** Returns the name of the user who owns the card of a code. */
async function ownerOf({ service }: Connection, code: string): Promise<string | undefined> {
  const response = await service.fetch(new Request('http://localhost:4000/dev/qr-codes'));
  const { data }: { data: { code: string; owner: string }[] } = await response.json();
  return data.find((row) => row.code === code)?.owner;
}

async function start(options?: ServiceOptions) {
  const { connection, store, toasts } = await openApp(() => undefined, options);
  return {
    connection,
    store,
    toasts,
    // A function, because the list of calls grows during a test. The prefix leaves out the
    // lookups, which go to qr-codes/preview.
    claims: () => connection.calls.filter((call) => call.startsWith('POST qr-codes/claim')),
  };
}

/** Opens the app with the link in a card's code. */
async function openLink(code: string, fault?: object, options?: ServiceOptions) {
  const started = await start(options);
  // Has to come before the code is opened, because the lookup starts at once. A fault's own
  // “times” replaces the default of 1.
  if (fault) await started.connection.dev('fault', { times: 1, ...fault });
  await settle(() => openRedeemCard(code));
  return started;
}

test.each<[code: string, title: string, words: RegExp, claims: number, owner: string]>([
  ['BOX-FREE-1', 'Redemption Success', /^\+\d+$/, 1, 'collector'],
  ['BOX-MINE', 'Already Owned', /^YOU ALREADY OWN THIS$/, 0, 'collector'],
  ['BOX-RIVAL', 'Card Transfer Request', /^rival$/, 0, 'rival'],
])('the code %s shows "%s"', async (code, title, words, claimed, owner) => {
  const { connection, claims } = await openLink(code);
  await screen.findByText(title);
  await screen.findByText(words);
  expect(claims()).toHaveLength(claimed);
  expect(await ownerOf(connection, code)).toBe(owner);
});

const CLAIM = { path: 'qr-codes/claim/*' };
const PREVIEW = { path: 'qr-codes/preview/*', kind: 'drop' };

// The last column counts lookups and claims together. A failed claim makes 3: the lookup, the
// claim, and a second lookup by which reconcile finds out what happened. The codes '' and '..'
// make 0, because previewQRCode turns them down before sending.
test.each<[what: string, code: string, fault: object | undefined, toast: RegExp, requests: number]>([
  ['an unknown code', 'BOX-NONE', undefined, /^Unable to preview QR code: This code does not exist/, 1],
  ['a link without a code', '', undefined, /^Unable to preview QR code: This code isn’t for a card/, 0],
  ['a link to another path', '..', undefined, /^Unable to preview QR code: This code isn’t for a card/, 0],
  ['a lost preview request', 'BOX-FREE-1', PREVIEW, /^Unable to preview QR code: /, 1],
  ['a refused claim', 'BOX-FREE-1', CLAIM, /^Unable to redeem QR code: Something went wrong/, 3],
  ['a lost claim', 'BOX-FREE-1', { ...CLAIM, kind: 'drop' }, /^No answer yet/, 3],
])('%s closes the screen, and a toast says why', async (_, code, fault, toast, requests) => {
  const { connection, toasts } = await openLink(code, fault);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
  expect(connection.calls.filter((call) => call.startsWith('POST qr-codes'))).toHaveLength(requests);
  expect(screen.queryByText('Redemption Success')).toBeNull();
});

test('a claim whose response was lost still counts, and isn’t sent twice', async () => {
  const { connection, claims, toasts } = await openLink('BOX-FREE-1', { ...CLAIM, kind: 'lose' });
  await screen.findByText('Redemption Success');
  // The card still counts as new, although the user has it now.
  await screen.findByText(/^\+\d+$/);
  expect(await ownerOf(connection, 'BOX-FREE-1')).toBe('collector');
  // One claim is enough, because the outcome is found by looking up the code again, not by
  // claiming again.
  expect(claims()).toHaveLength(1);
  expect(toasts()).toEqual([]);
});

test.each([
  ['the response', undefined],
  ['the response after a lost one', { ...CLAIM, kind: 'lose' }],
])('a free card becomes the user’s even if %s names no owner', async (_, fault) => {
  // Without Card.userId, the user is taken to be the owner, as nobody owned the card before the
  // claim. After a lost response, the card is looked for among the user's cards instead.
  const { connection, toasts } = await openLink('BOX-FREE-1', fault, { lean: { without: ['Card.userId'] } });
  await screen.findByText('Redemption Success');
  await screen.findByText(/^\+\d+$/);
  expect(await ownerOf(connection, 'BOX-FREE-1')).toBe('collector');
  expect(toasts()).toEqual([]);
});

test.each([
  ['another user', 'rival', 'Card Transfer Request', /^Someone beat you to this card/],
  ['the user’s other phone', 'collector', 'Already Owned', /^YOU ALREADY OWN THIS$/],
])('if %s was faster, the screen says so', async (_, owner, title, words) => {
  // The slow claim leaves half a second in which the card can be given away, after the lookup has
  // shown it as free.
  const { connection, toasts } = await openLink('BOX-FREE-1', { ...CLAIM, kind: 'slow', seconds: 0.5 });
  const { items, users } = connection.world;
  const card = items.cards.all().find(({ userId }) => userId === undefined);
  if (card) items.give(card, users.named(owner).id, { type: 'qr' });
  await screen.findByText(title);
  await screen.findByText(words);
  if (owner === 'rival') await screen.findByText('rival');
  await screen.findByRole('button', { name: 'DONE' });
  expect(toasts()).toEqual([]);
  expect(await ownerOf(connection, 'BOX-FREE-1')).toBe(owner);
});

test('a claim whose outcome was unknown is celebrated when the code is scanned again', async () => {
  const { connection, toasts, claims } = await start();
  // The first lookup is held while both faults are set, so that the dropped one is the lookup
  // after the claim. As the claim's response is lost too, the app can't tell whether it worked.
  const release = holdNextAnswer('qr-codes/preview');
  await settle(() => openRedeemCard('BOX-FREE-1'));
  await connection.dev('fault', { ...CLAIM, kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'qr-codes/preview/*', kind: 'drop', times: 1 });
  await settle(release);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
  await settle(() => openRedeemCard('BOX-FREE-1'));
  await screen.findByText('Redemption Success');
  await screen.findByText(/^\+\d+$/);
  // This is still the first claim: the second opening settles it without sending another.
  expect(claims()).toHaveLength(1);

  await press('DONE');
  await settle(() => openRedeemCard('BOX-FREE-1'));
  await screen.findByText('Already Owned');
});

test.each<[what: string, fault: object | undefined, toast: RegExp]>([
  ['a request', undefined, /^Card transfer request sent/],
  ['a request whose response is lost', { ...CLAIM, kind: 'lose' }, /^Card transfer request sent/],
  ['a request that never arrives', { ...CLAIM, kind: 'drop' }, /^No answer yet/],
])("for another user's card, %s ends with a toast", async (_, fault, toast) => {
  const { connection, store, claims, toasts } = await openLink('BOX-RIVAL', fault);
  await screen.findByRole('button', { name: 'SEND TRANSFER REQUEST', disabled: false });
  // An offer for the same card doesn't count as a request for it.
  const { items, users } = connection.world;
  const [user, rival] = [users.named('collector'), users.named('rival')];
  const own = items.cards.of(user.id).find(({ status }) => status === 'available');
  const asked = items.card(store.getState().screens.nav.RedeemCard.card?.id ?? 0);
  // If this offer counted, the request that never arrives would be reported as sent, since both
  // come from the same user and concern the same card.
  if (own) tradeBook(connection.world).offer(user.id, rival.id, [own, asked]);
  await press('SEND TRANSFER REQUEST');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
  expect(claims()).toHaveLength(1);
});

test('a request isn’t sent again if the user closes the screen and presses again, and is reported once', async () => {
  const { toasts, claims } = await openLink('BOX-RIVAL');
  // The first claim is still unanswered when the screen is opened again, so the second press has
  // to find the existing request rather than send a new one.
  const release = holdNextAnswer('qr-codes/claim');
  await press('SEND TRANSFER REQUEST');
  await press('Close');
  await settle(() => openRedeemCard('BOX-RIVAL'));
  skipCooldown();
  await press('SEND TRANSFER REQUEST');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Card transfer request sent/)]));
  await settle(release);
  // Gives the late first answer time to add a second toast, which the counts below would catch.
  await settle(() => undefined);
  expect([claims().length, toasts().length]).toEqual([1, 1]);
});

test.each([
  ['the X', () => press('Close')],
  ['“back”', goBack],
])('closing the screen with %s before the card has loaded claims nothing', async (_, leave) => {
  const { connection } = await openApp(() => undefined);
  const release = holdNextAnswer('qr-codes/preview');
  await settle(() => openRedeemCard('BOX-FREE-1'));
  await leave();
  expect(backNavigation.countSteps()).toBe(0);
  await settle(release);
  // A claim that must not happen can't be waited for, so this allows 100 ms for a wrong one to
  // show up.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(connection.calls.join()).not.toContain('qr-codes/claim');
  expect(await ownerOf(connection, 'BOX-FREE-1')).toBe('nobody');
});

test('if the user closes the screen during the claim, a toast reports its success', async () => {
  const { claims, toasts } = await start();
  const release = holdNextAnswer('qr-codes/claim');
  await settle(() => openRedeemCard('BOX-FREE-1'));
  // The claim has to be under way first, because closing the screen any earlier would prevent it.
  await waitFor(() => expect(claims()).toHaveLength(1));
  await press('Close');
  await settle(release);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Redeem Success/)]));
});

test("a card that can’t be shown is still the user's, and another one can be scanned", async () => {
  // The first two requests for the template fail, while the claim itself goes through.
  await openLink('BOX-FREE-1', { path: 'uuid/card-template/*', times: 2 });
  await screen.findByText('We couldn’t load this.');
  expect(screen.getByRole('button', { name: 'DONE' })).toBeTruthy();
  // The code came from a link, so this closes the modal and opens a scanner instead of popping
  // back to one.
  await press('SCAN ANOTHER');
  await screen.findByText('The camera');
});
