/*
 * Renders the three history panes with a card from a seeded service and compares the texts they
 * show with fixed lists. `show` renders a pane with a changed copy of the card, and `events` then
 * reads the event texts from the latest render, joined in the order of the screen. The tests cover
 * the differences between the panes, the transaction links, incomplete entries and a history that
 * isn't an array.
 */
import { createService } from '@service/createService';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { PaneProps } from '../PaneProps';
import { FaceitHistoryPane } from './FaceitHistoryPane';
import { HistoryPane } from './HistoryPane';
import { HistoryPaneV2 } from './HistoryPaneV2';

/**
 * `ALL` depends on the history in this service's data, so another seed may need other expected
 * texts.
 */
const service = createService({ seed: 'histories' });
const { items } = service.world;

/** The card with the longest history, which contains every type of event. */
const [oldest] = items.cards.all().sort((one, other) => other.history.length - one.history.length);
/**
 * `oldest` is undefined if there are no cards, hence the fallback.
 */
const card = items.whole(oldest ?? items.card(0)) as PaneProps['card'];

/**
 * The changes come last, so `{ history: undefined }` really removes the card's history instead of
 * keeping it.
 */
const show = (Pane: typeof HistoryPane, changes: Partial<PaneProps['card']> = {}) =>
  render(<Pane card={{ ...card, ...changes }} baseRatio={1000} />);

/** The texts of all events, without usernames and dates. */
const events = () =>
  screen
    .queryAllByText(/\.$|^Purchased|^Card upgraded|^Ethereum token/)
    .map(({ props }) => props.children)
    .join(' ');

/**
 * The order matters, because the tests compare one joined string. No price stands between "for"
 * and "from", because `events` doesn't pick it up.
 */
const ALL = [
  'Minted & registered on Nuvra.',
  'Acquired from a pack.',
  'Card upgraded to level 2',
  'Received in a trade from collector.',
  'Purchased on market for from rival.',
  'Received as a gift from collector.',
  'Purchased on market for from rival.',
  'Bought back by Nuvra.',
  'Picked up from the map.',
  'Acquired from a QR code redemption.',
  'Tokenized on the Ethereum blockchain.',
  'Tokenized on the Ethereum blockchain.',
  'Ethereum token trading enabled.',
  'Ethereum token trading disabled.',
  'Transferred to Immutable.',
  'Transferred to Brivo.',
];

// The older pane leaves out level upgrades. The FACEIT pane also leaves out buy-backs, has no
// links, and shows "Ethereum token trading enabled" and its counterpart without the full stop.
// That is why `events` looks for the start of these texts too.
test.each([
  ['newer', HistoryPaneV2, ALL, 3],
  ['older', HistoryPane, ALL.filter((event) => !event.startsWith('Card')), 3],
  [
    'FACEIT Major',
    FaceitHistoryPane,
    ALL.filter((event) => !/^Card|^Bought/.test(event)).map((event) => event.replace(/(abled)\.$/, '$1')),
    0,
  ],
])('every type of event shows as expected on %s cards', (_, Pane, told, links) => {
  show(Pane);
  expect(events()).toBe(told.join(' '));
  expect(screen.queryAllByText('VIEW ON ETHERSCAN')).toHaveLength(links);
});

// `openURL` is mocked, so no browser opens. The address it received is requested from the test's
// own service instead, and the page must contain the card's UUID.
test('the link of a token event opens its transaction', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  show(HistoryPane);
  const [link] = screen.getAllByRole('link');
  // `getAllByRole` throws if there is no link, so this condition can't hide a missing one.
  if (link) fireEvent.press(link);
  const [[address = ''] = []] = open.mock.calls;
  const page = await service.fetch(new Request(address));
  expect(await page.text()).toContain(card.uuid);
});

test('entries without users, or of an unknown type, still show', () => {
  // Built from local date parts, so the expected time is the same in every time zone. Months count
  // from 0: 2 is March.
  const created = new Date(2021, 2, 5, 15, 4, 5).toISOString();
  show(HistoryPaneV2, {
    history: [
      { type: 'market', value: 3, created },
      { type: 'found-in-a-shoe', created },
    ],
  });
  // Both entries show a name and a date, but only the `market` entry adds a text to `events`. The
  // unknown type adds none.
  expect(screen.getAllByText('Brivo Vaziruz Odidarudozar')).toHaveLength(2);
  expect(events()).toBe('Purchased on market for from Ethereum Tokenization.');
  expect(screen.getAllByText('March 5th 2021, 3:04:05 pm')).toHaveLength(2);
});

test('the history may be an object, or missing', () => {
  // Spreading the array gives an object with the keys 0 and 1, which the type of `history` doesn't
  // allow, hence the cast.
  const history = { ...card.history?.slice(0, 2) } as unknown as typeof card.history;
  show(HistoryPane, { history });
  expect(events()).toBe(ALL.slice(0, 2).join(' '));
  // From here on, `screen` refers to this second render.
  show(HistoryPane, { history: undefined });
  expect(screen.getByText('Card History')).toBeTruthy();
  expect(events()).toBe('');
});
