/*
 * Checks the font size that `FittedText` gives to names of different lengths in a box 120 points
 * wide.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { FittedText } from './FittedText';

function sizeOf(name: string): number {
  render(<FittedText style={{ fontSize: 20, width: 120 }}>{name}</FittedText>);
  return StyleSheet.flatten(screen.getByText(name).props.style).fontSize;
}

test('only a name that is too long gets a smaller font', () => {
  expect(['Talo', 'frostel', 'illicitfill'].map(sizeOf)).toEqual([20, 20, 20]);
  const long = 'Wolfeschlegelstein';
  expect(sizeOf(long)).toBeLessThan(12);
  // Twice the text has twice the estimated width, so the fitting size halves.
  expect(sizeOf(long + long)).toBeCloseTo(sizeOf(long) / 2);
});
