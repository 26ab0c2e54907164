/*
 * Tests the redeem dialog in the opened app, against a service whose data and requests the tests
 * can inspect. Each test opens the dialog, presses its buttons, and compares the toasts with what
 * happened to the card on the service's side. Faults are set before the press, so that they hit
 * the request which that press sends.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { viewConfirmRedeemModal, viewGhost } from '@/routes/collection';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { colors } from '@/theme/colors';

/** Opens the dialog for one of the user's redeemable cards, above a page about that card. */
async function openDialog({ isShipped }: { isShipped: boolean }) {
  const { connection, toasts, user } = await openApp(() => undefined);
  const { items, catalogue } = connection.world;
  // The strict comparison means that a template without `external_item` fits neither kind.
  const card = items.cards.of(user.id).find(({ status, cardTemplateId }) => {
    const { insert, properties } = catalogue.cardTemplate(cardTemplateId);
    return status === 'available' && insert?.isRedeemable && properties.external_item === isShipped;
  });
  if (!card) throw new Error('Nothing to redeem');
  // Another copy of the card must not be mistaken for the redeemed one.
  items.mintCard(card.cardTemplateId, user.id);
  // The page has to be opened before the dialog, so that it lies underneath. The tests check
  // whether it closes as well.
  await settle(() => viewGhost({ type: 'card', templateId: card.cardTemplateId }));
  await settle(() => viewConfirmRedeemModal(items.whole(card, user.id)));
  return {
    connection,
    card,
    toasts,
    // A function, so that each call sees the requests made up to then. The filter leaves out the
    // requests with which the app checks on the card.
    sent: () => connection.requests.filter(({ url }) => url.includes('cards/redeem/')),
  };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const isOpen = () => screen.queryByText('Redeem Item') !== null;

// `isRedeemed` tells whether the service carried out the request, not whether the app got the
// answer. That is the difference between a lost response, where the card is redeemed, and a lost
// request, where it isn't.
test.each<[what: string, fault: object | undefined, isRedeemed: boolean, toast: RegExp]>([
  ['a success', undefined, true, /^Redeem Success/],
  ['a lost response', { kind: 'lose' }, true, /^Redeem Success/],
  ['a lost request', { kind: 'drop' }, false, /^No answer yet/],
  ['a refusal', { kind: 'refuse', error: 'Not now.' }, false, /^Redeem Failed: Not now\.$/],
])('after %s, the toast says what really happened', async (_, fault, isRedeemed, toast) => {
  const { connection, card, toasts, sent } = await openDialog({ isShipped: false });
  // The path covers only the redeeming itself, so the app's check of the user's cards still gets
  // its answer.
  if (fault) await connection.dev('fault', { path: 'cards/redeem/*', times: 1, ...fault });
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(isOpen()).toBe(!isRedeemed));
  // The card comes from the service's data, so this shows the real outcome rather than what the
  // app believes.
  expect(card.status).toBe(isRedeemed ? 'redeeming' : 'available');
  // Even after a lost response there is one request: the app looks up the card instead of
  // redeeming it again.
  expect(sent()).toHaveLength(1);
  expect(await sent()[0]?.text()).toBe('');
  // The page about the card has closed if the card was redeemed.
  const page = () => screen.queryByText('Market Listings', { includeHiddenElements: true });
  await waitFor(() => expect(page() !== null).toBe(!isRedeemed));
});

test('a user who closes the dialog before the response arrives stays on the current page', async () => {
  const { toasts } = await openDialog({ isShipped: false });
  await screen.findByText('Market Listings', { includeHiddenElements: true });
  // Holding back the answer leaves time to close the dialog between the request and its response.
  const respond = holdNextAnswer('cards/redeem/');
  await press('CONFIRM');
  await press('CLOSE');
  await settle(respond);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Redeem Success/)]));
  // Gives a wrongly dismissed page time to disappear. Without this, the last check could pass too
  // early.
  await settle(() => undefined);
  // Hidden elements aren't included here, so the page must be visible and not merely still
  // mounted.
  expect(screen.getByText('Market Listings')).toBeTruthy();
});

// The first try has a blank country and must send nothing. The second is complete, and its body is
// compared field by field.
test('an address is only sent once it is complete, and may contain the placeholder’s text', async () => {
  const { card, sent } = await openDialog({ isShipped: true });
  const placeholder = (await screen.findByLabelText('City')).props.placeholder;
  type('Email address', 'ada@example.org');
  type('Full name', 'Ada Example');
  type('Address 1', ' 5 Long Road ');
  // The placeholder's text is typed as a real value, so it must neither count as missing nor be
  // dropped.
  type('City', placeholder);
  // A single space is trimmed away, so this field counts as missing.
  type('Country', ' ');
  type('ZIP/Postal Code', '101');
  // The spy has to be in place before the press, because the focus moves while the press is
  // handled.
  const focus = jest.spyOn(screen.getByLabelText('Country').parent?.instance, 'focus');
  await press('CONFIRM');
  expect(sent()).toHaveLength(0);
  expect(focus).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Country')).toHaveStyle({ color: colors.negative });
  expect(screen.getByText('City')).not.toHaveStyle({ color: colors.negative });

  type('Country', 'Iceland');
  skipCooldown();
  await press('CONFIRM');
  await waitFor(() => expect(isOpen()).toBe(false));
  // The spaces around the street are gone, and the comma at the end comes from the empty second
  // address line.
  expect(await sent()[0]?.json()).toEqual({
    name: 'Ada Example',
    email: 'ada@example.org',
    address: '5 Long Road, ',
    city: placeholder,
    country: 'Iceland',
    postalcode: '101',
  });
  expect(card.status).toBe('redeeming');
});

test('if the first try went through, trying another address says that the first one counts', async () => {
  const { connection, toasts, sent } = await openDialog({ isShipped: true });
  await screen.findByLabelText('City');
  // 'Address 2' is left out because it is optional.
  for (const label of ['Email address', 'Full name', 'Address 1', 'City', 'Country', 'ZIP/Postal Code'])
    type(label, 'a@b.example');
  // Together, these faults leave the app in doubt: the service redeems the card but the response
  // is lost, and then the check of the user's copies fails as well.
  await connection.dev('fault', { path: 'cards/redeem/*', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'cards/owned/*', kind: 'drop', times: 1 });
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  type('City', 'Elsewhere');
  skipCooldown();
  await press('CONFIRM');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Redeem Success: Your request .* address you gave then/));
  // The second try finds the card already being redeemed, so the request with the new city isn't
  // sent.
  expect(sent()).toHaveLength(1);
});
