import { render, screen } from '@testing-library/react-native';
import { Text } from './Text';

test.each([
  ['center', 'balanced', 'push-out'],
  ['left', undefined, undefined],
] as const)('only centered texts have balanced lines (here: %s)', (textAlign, onAndroid, onIPhones) => {
  render(<Text style={[{ margin: 8 }, { textAlign }]}>Do you want to proceed?</Text>);
  const { textBreakStrategy, lineBreakStrategyIOS } = screen.getByText(/proceed/).props;
  expect([textBreakStrategy, lineBreakStrategyIOS]).toEqual([onAndroid, onIPhones]);
});
