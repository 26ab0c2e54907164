/*
 * Renders the bar with a sum of 0 and a loss, to check that each side's figure gets its own
 * colour.
 */
import { render, screen } from '@testing-library/react-native';
import { colors } from '@/theme/colors';
import { DeltaBar } from './DeltaBar';

test('a sum of 0 is green, and a loss is red', () => {
  render(<DeltaBar title="Delta" delta={{ yours: 0, theirs: -7, state: 'complete' }} username="rival" />);
  expect(screen.getByText('0')).toHaveStyle({ color: colors.positive });
  expect(screen.getByText('-7')).toHaveStyle({ color: colors.negative });
});
