import { render, screen } from '@testing-library/react-native';
import type { GameSide } from '@/data/records';
import { Bonuses } from './Bonuses';

const side = (mapBonus: number, teamChemistry: number, roleChemistry: number, countryChemistry: number) =>
  ({ roster: { mapBonus, teamChemistry, roleChemistry, countryChemistry } }) as GameSide;

test('the overall rating is the sum of all bonuses', () => {
  render(<Bonuses user1={side(0.05, 0.02, 0, 0.01)} user2={side(-0.3, 0.1, 0.2, 0)} />);
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts.slice(-3)).toEqual(['+8.0%', 'OVERALL RATING', '0%']);
});
