/*
 * Renders the badges and checks the text and color that reach the screen. An epic tier keeps its
 * color when written in lower case, although its label then stays as it is.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { EditionBadge } from './EditionBadge';
import { TierBadge } from './TierBadge';
import { VerifiedBadge } from './VerifiedBadge';

test.each([
  ['Tier 2 Epic', 'Epic', colors.epicTier],
  ['tier 2 epic', 'tier 2 epic', colors.epicTier],
  ['COMMON', 'COMMON', colors.commonTier],
  ['Limited', 'Limited', colors.commonTier],
])('the tier "%s" is shown as "%s"', (tier, label, color) => {
  render(<TierBadge tier={tier} />);
  expect(StyleSheet.flatten(screen.getByText(label).props.style).color).toBe(color);
});

test('an edition of 0 and an ordinary user have no badge', () => {
  render(
    <View>
      <EditionBadge edition={0} />
      <EditionBadge edition={1} />
      <VerifiedBadge user={{ group: 4 }} showLabel />
      <VerifiedBadge user={{}} showLabel />
      <VerifiedBadge user={{ group: 2 }} showLabel />
    </View>,
  );
  // The pattern `/./` finds each text that isn't empty, so this list also proves that edition 0,
  // group 4 and a user without a group add nothing.
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual([
    'Edition of 1',
    ' PRO PLAYER',
  ]);
});
