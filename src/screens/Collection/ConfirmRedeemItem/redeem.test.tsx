import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { viewConfirmRedeemModal, viewGhost } from '@/routes/collection';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { colors } from '@/theme/colors';

/** The dialog for a redeemable card of the user's, above a page about it. */
async function openDialog({ isSentByPost }: { isSentByPost: boolean }) {
  const { connection, toasts, user } = await openApp(() => undefined);
  const { items, catalogue } = connection.world;
  const card = items.cards.of(user.id).find(({ status, cardTemplateId }) => {
    const { insert, properties } = catalogue.cardTemplate(cardTemplateId);
    return status === 'available' && insert?.isRedeemable && properties.external_item === isSentByPost;
  });
  if (!card) throw new Error('Nothing to redeem');
  // Another copy, which says nothing of this one.
  items.mintCard(card.cardTemplateId, user.id);
  await settle(() => viewGhost({ type: 'card', templateId: card.cardTemplateId }));
  await settle(() => viewConfirmRedeemModal(items.whole(card, user.id)));
  return {
    connection,
    card,
    toasts,
    sent: () => connection.requests.filter(({ url }) => url.includes('cards/redeem/')),
  };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const isOpen = () => screen.queryByText('Redeem Item') !== null;

test.each<[what: string, fault: object | undefined, isRedeemed: boolean, toast: RegExp]>([
  ['a redeemed item', undefined, true, /^Redeem Success/],
  ['a lost answer', { kind: 'lose' }, true, /^Redeem Success/],
  ['a lost request', { kind: 'drop' }, false, /^No answer yet/],
  ['a refusal', { kind: 'refuse', error: 'Not now.' }, false, /^Redeem Failed: Not now\.$/],
])('%s: what happened is what the user is told', async (_, fault, isRedeemed, toast) => {
  const { connection, card, toasts, sent } = await openDialog({ isSentByPost: false });
  if (fault) await connection.dev('fault', { path: 'cards/redeem/*', times: 1, ...fault });
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(isOpen()).toBe(!isRedeemed));
  expect(card.status).toBe(isRedeemed ? 'redeeming' : 'available');
  expect(sent()).toHaveLength(1);
  expect(await sent()[0]?.text()).toBe('');
  // The page has gone with the card.
  const page = () => screen.queryByText('Market Listings', { includeHiddenElements: true });
  await waitFor(() => expect(page() !== null).toBe(!isRedeemed));
});

test('who has left the question before the answer comes stays where they are', async () => {
  const { toasts } = await openDialog({ isSentByPost: false });
  await screen.findByText('Market Listings', { includeHiddenElements: true });
  const answer = holdNextAnswer('cards/redeem/');
  await press('CONFIRM');
  await press('CLOSE');
  await settle(answer);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Redeem Success/)]));
  await settle(() => undefined);
  expect(screen.getByText('Market Listings')).toBeTruthy();
});

test('an address goes out once it is whole, and may be like the example in the form', async () => {
  const { card, sent } = await openDialog({ isSentByPost: true });
  const sample = (await screen.findByLabelText('City')).props.placeholder;
  type('Email address', 'ada@example.org');
  type('Full name', 'Ada Example');
  type('Address 1', ' 5 Long Road ');
  type('City', sample);
  type('Country', ' ');
  type('ZIP/Postal Code', '101');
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
  expect(await sent()[0]?.json()).toEqual({
    name: 'Ada Example',
    email: 'ada@example.org',
    address: '5 Long Road, ',
    city: sample,
    country: 'Iceland',
    postalcode: '101',
  });
  expect(card.status).toBe('redeeming');
});

test('whoever orders again at another address hears that the first one holds', async () => {
  const { connection, toasts, sent } = await openDialog({ isSentByPost: true });
  await screen.findByLabelText('City');
  for (const label of ['Email address', 'Full name', 'Address 1', 'City', 'Country', 'ZIP/Postal Code'])
    type(label, 'a@b.example');
  await connection.dev('fault', { path: 'cards/redeem/*', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'cards/owned/*', kind: 'drop', times: 1 });
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  type('City', 'Elsewhere');
  skipCooldown();
  await press('CONFIRM');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Redeem Success: .* address as you gave it then/));
  expect(sent()).toHaveLength(1);
});
