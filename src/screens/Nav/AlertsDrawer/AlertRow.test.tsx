import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ActivityAlert } from '@/data/records';
import { AlertRow } from './AlertRow';

const OWN = 7;

/** Renders an alert and returns its texts, from top to bottom. */
function read(type: string, data: Record<string, unknown>, fields: Partial<ActivityAlert> = {}) {
  const alert: ActivityAlert = {
    id: 1,
    alert_type: type,
    alertType: type,
    seen: true,
    created: '2021-03-22T09:07:00',
    message: '',
    data,
    ...fields,
  };
  render(<AlertRow alert={alert} userId={OWN} />);
  return screen.queryAllByText(/./).map((text) => [text.props.children].flat().join(''));
}

const side = (id: number, fields: object = {}) => ({
  id,
  username: `user${id}`,
  tradeBalance: 0,
  balanceReceived: 0,
  entities: [{ name: `card of ${id}` }, { name: 'sticker' }],
  entitiesReceived: [{ name: `card for ${id}` }],
  ...fields,
});

test.each([
  [
    'achievement',
    { title: 'Open 3 packs' },
    ['March 22nd 2021, 9:07am', 'ACHIEVEMENT COMPLETE', 'Open 3 packs'],
  ],
  [
    'market-offer-created',
    { itemName: 'Card', price: '10', counterPrice: 0 },
    ['March 22nd 2021, 9:07am', 'MARKET OFFER CREATED', 'IN', 'Card', 'OFFER', '$10.00'],
  ],
  [
    'pack-opened',
    { packTemplate: { name: 'Pack' }, items: ['One', 'Two'] },
    ['March 22nd 2021, 9:07:00 am', 'PACK OPENED', 'Pack', 'IN', 'One\nTwo'],
  ],
  ['ut-new-core-badge', {}, []],
  ['constructor', {}, []],
])('an alert of the type %s shows the right texts', (type, data, expected) => {
  expect(read(type, data)).toEqual(expected);
});

test('an open offer shows what the user receives as IN and what they give as OUT', () => {
  expect(read('trade-received', { user1: side(OWN), user2: side(9, { tradeBalance: 50 }) }).slice(1)).toEqual(
    [
      'TRADE OFFER OUT',
      ...['TO', 'user9'],
      ...['IN', '50', 'card of 9\nsticker'],
      ...['OUT', 'card of 7\nsticker'],
    ],
  );
  screen.unmount();
  expect(read('trade-offered', { user1: side(9), user2: side(OWN) }).slice(1)).toEqual([
    'TRADE OFFER IN',
    ...['IN', 'card of 9\nsticker'],
    ...['OUT', 'card of 7\nsticker'],
  ]);
});

test('an accepted trade shows what each side received', () => {
  expect(read('trade-accepted', { user1: side(9), user2: side(OWN) }).slice(1)).toEqual([
    'TRADE OFFER ACCEPTED',
    ...['IN', 'card for 7'],
    ...['OUT', 'card for 9'],
  ]);
});

test('only unseen alerts are highlighted', () => {
  const marks = [false, true].map((seen) => {
    read('achievement', { title: 'Won' }, { seen });
    const { borderLeftWidth = 0 } = StyleSheet.flatten(screen.root.props.style);
    screen.unmount();
    return borderLeftWidth;
  });
  expect(marks).toEqual([4, 0]);
});
