/**
 * The cards in the game tutorial's pack. Users who sign up get them, so they always exist in the current season. The
 * app contains images of them, which scripts/assets/tutorial.ts draws.
 */
export const TUTORIAL_CARDS = [
  { handle: 'glen', tier: 'Uncommon' },
  { handle: 'ivko', tier: 'Common' },
  { handle: 'wrenn', tier: 'Tier 2 Epic' },
  { handle: 'lyng', tier: 'Uncommon' },
  { handle: 'mirou', tier: 'Common' },
  { handle: 'brixx', tier: 'Tier 1 Superior' },
];
