import { render, screen } from '@testing-library/react-native';
import { colors } from '@/theme/colors';
import { DeltaBar } from './DeltaBar';

test('a trade is good for whoever loses nothing by it', () => {
  render(<DeltaBar title="Delta" delta={{ yours: 0, theirs: -7, state: 'complete' }} username="rival" />);
  expect(screen.getByText('0')).toHaveStyle({ color: colors.positive });
  expect(screen.getByText('-7')).toHaveStyle({ color: colors.negative });
});
