/*
 * Checks which labels a pack gets, with one small change to a common pack per case. The current
 * time is passed in, so the results don't depend on the clock.
 */
import type { PackTemplate } from '@/data/records';
import { packMarks } from './packMarks';

const NOW = Date.parse('2022-05-01T12:00:00Z');
/**
 * Without a change, this pack is just in stock: 500 are left, and its sale has started.
 */
const PACK = {
  inventoryCount: 500,
  comingSoon: false,
  purchaseStart: '2022-04-01T00:00:00Z',
  cost: 1000,
  saleCost: 750,
  sale: false,
  acquireType: ['store'],
} as unknown as PackTemplate;

/**
 * Keeps the names of true marks and adds the value to numbers, so 750 instead of 1000 becomes
 * 'saving 25'. False and undefined are dropped.
 */
const marksOf = (change: Partial<PackTemplate>) =>
  Object.entries(packMarks({ ...PACK, ...change }, NOW)).flatMap(([name, value]) =>
    value === true ? [name] : typeof value === 'number' ? [`${name} ${value}`] : [],
  );

// 1 and 99 are the limits of the low stock range.
test.each<[Partial<PackTemplate>, string[]]>([
  [{ inventoryCount: 0 }, ['isSoldOut']],
  [{ inventoryCount: 1 }, ['isFewLeft']],
  [{ inventoryCount: 99 }, ['isFewLeft']],
  [{ inventoryCount: 100 }, ['isInStock']],
  [{ comingSoon: true, purchaseStart: '2022-05-02T00:00:00Z', inventoryCount: 0 }, ['isSoon']],
  [{ comingSoon: true }, ['isInStock']],
  [{ comingSoon: true, purchaseStart: undefined }, ['isInStock']],
  [{ sale: true }, ['isInStock', 'saving 25']],
  [{ sale: true, saleCost: 1000 }, ['isInStock']],
  [{ sale: true, cost: '1000', saleCost: '1000.00' }, ['isInStock']],
  [{ acquireType: ['spinner', 'iap'] }, ['isInStock', 'isSpinner']],
  [{ acquireType: ['iap', 'spinner'] }, ['isInStock']],
])('a pack with %j has the labels %j', (change, marks) => {
  expect(marksOf(change)).toEqual(marks);
});
