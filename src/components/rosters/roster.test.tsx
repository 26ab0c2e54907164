/*
 * Checks how a roster is drawn as a row and as a card: marks on cards, empty slots, warnings,
 * bonus chips and the font size of the name. The row tests share `card` and `show`, which build
 * just enough data to render. Where a test renders twice, `screen` stands for the newer tree, so
 * the later queries don't see the first one.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import type { Card } from '@/data/records';
import { RosterCard } from './RosterCard';
import { RosterRow } from './RosterRow';
import { bonusText, StatBonusChip } from './StatBonusChip';

// Real cards would load their templates from the service.
jest.mock('@/components/cards/Card', () => ({ __esModule: true, default: () => null }));

/**
 * The cast hides that the other fields of a card are missing. Code under test that reads another
 * field gets undefined.
 */
const card = (id: number, mintBatch: string, mintNumber: number) => ({
  card: { id, mintBatch, mintNumber } as Card,
});

function show(cards: { card: Card }[], props: Partial<Parameters<typeof RosterRow>[0]> = {}) {
  const roster = { id: 1, name: 'First Five', rating: 80, level: 2, cards };
  render(<RosterRow roster={roster} containerWidth={350} {...props} />);
}

test('good mint numbers are marked, except on rosters of the service', () => {
  // Only one of these three may be marked. Two differ just in the mint number, 20 and 21, and the
  // third has the lowest number but another batch.
  const cards = [card(1, 'A', 20), card(2, 'A', 21), card(3, 'B', 1)];
  show(cards);
  expect(screen.getAllByText('#')).toHaveLength(1);
  show(cards, { isPVE: true });
  expect(screen.queryByText('#')).toBeNull();
});

// A roster has five slots, so 3 cards leave 2 empty. The row with 6 cards checks that a surplus
// doesn't lead to a negative number of slots.
test.each([
  [3, true, 2],
  [6, true, 0],
  [3, false, 0],
])('a roster with %s cards (can be filled up: %s) has %s empty slots', (count, isOpen, empty) => {
  const cards = Array.from({ length: count }, (_, id) => card(id, 'B', 1));
  // The handler alone decides whether empty slots are offered as buttons.
  show(cards, { onPressEmptySlot: isOpen ? () => undefined : undefined });
  expect(screen.queryAllByRole('button', { name: 'Empty slot' })).toHaveLength(empty);
});

test('of two warnings, only the one about the level is shown', () => {
  show([], { levelWarning: <Text>level</Text>, highWarning: <Text>rating</Text> });
  expect(screen.getByText('level')).toBeTruthy();
  expect(screen.queryByText('rating')).toBeNull();
});

test('a bonus of 0 is shown only with `showValue`', () => {
  expect([0.05, -0.125, 0, undefined].map(bonusText)).toEqual(['+5.0%', '-12.5%', '0%', '0%']);
  render(<StatBonusChip label="TEAM" value={0} />);
  expect(screen.queryByText('TEAM')).toBeNull();
  render(<StatBonusChip label="TEAM" value={0} showValue />);
  expect(screen.getByText('0%')).toBeTruthy();
});

test.each([
  ['First Five', 18, 18],
  ['Team Of The Week', 14, 15],
  // At 17.5 points, this word fills the line.
  ['Counterstrikers', 16, 17.5],
  ['The Unstoppable Midnight Crew', 14, 14],
  ['Wolfeschlegelsteinhausen', 10, 11],
])('on a roster card, the name "%s" has a font size of %s to %s', (name, least, most) => {
  render(<RosterCard roster={{ id: 1, name, rating: 80, level: 2, cards: [] }} containerWidth={350} />);
  // The style may be a nested array, so it is flattened to get the font size that wins.
  const { fontSize } = StyleSheet.flatten(screen.getByText(name).props.style);
  expect(fontSize).toBeGreaterThanOrEqual(least);
  expect(fontSize).toBeLessThanOrEqual(most);
});
