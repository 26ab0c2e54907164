import type { Amount, PackTemplate, TreatmentChance } from '@/data/records';
import { canBeBought, countdownOf } from './countdown';
import { sortedOdds, treatmentLabel } from './odds';

const NOW = Date.parse('2022-05-01T12:00:00Z');
const HOUR = 60 * 60 * 1000;
const inHours = (hours: number | null) =>
  hours === null ? undefined : new Date(NOW + hours * HOUR).toISOString();

test.each<[comingSoon: boolean, start: number | null, end: number | null, shown: string]>([
  [true, 50, 500, 'DROPS IN 50:00:00'],
  [true, 71.5, 500, 'DROPS IN 71:30:00'],
  [true, 4 * 24, 500, 'DROPS IN 4 DAYS'],
  [true, -1, 240, 'ENDS IN 240:00:00'],
  [false, 50, 240, 'ENDS IN 240:00:00'],
  [false, null, 1, 'ENDS IN 01:00:00'],
  [false, -50, -1, ''],
  [false, null, null, ''],
])('if `comingSoon` is %s, a sale from %s h to %s h shows "%s"', (comingSoon, start, end, shown) => {
  const pack = { comingSoon, purchaseStart: inHours(start), purchaseEnd: inHours(end) };
  const { label, time } = countdownOf(pack, NOW) ?? { label: '', time: '' };
  expect(`${label} ${time}`.trim()).toBe(shown);
});

test.each<[start: number | null, end: number | null, cost: Amount, buyable: boolean]>([
  [-1, 1, 100, true],
  [-1, 1, 9_999_998, true],
  [-1, 1, 9_999_999, false],
  [-1, 1, '9999999.00', false],
  [1, 2, 100, false],
  [-2, -1, 100, false],
  [null, 1, 100, false],
  [-1, null, 100, false],
])(
  'a pack whose sale is from %s h to %s h and that costs %s can be bought: %s',
  (start, end, cost, buyable) => {
    const pack = { purchaseStart: inHours(start), purchaseEnd: inHours(end), cost } as PackTemplate;
    expect(canBeBought(pack, NOW)).toBe(buyable);
  },
);

test('odds are sorted from high to low, and equal ones in reverse order', () => {
  const odds = [10, 25, 60, 25].map((chance, treatmentId) => ({ treatmentId, chance }) as TreatmentChance);
  expect(sortedOdds(odds).map(({ treatmentId }) => treatmentId)).toEqual([2, 3, 1, 0]);
});

test('the short form of the tier is added to a long treatment name', () => {
  const tier = 'Tier 2 Epic';
  expect(treatmentLabel({ tier, name: 'x'.repeat(39) })).toBe('x'.repeat(39));
  expect(treatmentLabel({ tier, name: 'x'.repeat(40) })).toBe(`${'x'.repeat(40)} (T2)`);
});
