/*
 * Checks the text and icon of `PriceView` for different currencies on both platforms. A missing
 * price counts as 0 and a missing currency as dollars, which gives '$0.00'.
 */
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { PlatformImage } from './PlatformImage';
import { PriceView } from './PriceView';

// Also restores the replaced `Platform.OS`.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', 'deruduvi', 1500, '1,500'],
  ['ios', 'usd', '1500', '$1,500.00'],
  ['ios', undefined, undefined, '$0.00'],
  ['android', 'craftingcoins', 1500, '1500.00'],
  ['android', 'usd', 1500, '$1500.00'],
  ['android', 'usd', 0, '$0.00'],
] as const)('on %s, a price in %s of %s is shown as %s', (os, costType, price, text) => {
  // Has to come before rendering, because the price is formatted for the platform that is set at
  // that moment.
  jest.replaceProperty(Platform, 'OS', os);
  render(<PriceView price={price} costType={costType} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test('coins have an icon, even with `inline`, but dollars don’t', () => {
  const { rerender } = render(<PriceView price={3} costType="silvercoins" inline />);
  expect(screen.UNSAFE_queryAllByType(PlatformImage)).toHaveLength(1);
  rerender(<PriceView price={3} costType="usd" />);
  expect(screen.UNSAFE_queryAllByType(PlatformImage)).toHaveLength(0);
});
