/**
 * The cards in the game tutorial's pack. New users also get them in their Library. The app contains images of them,
 * which scripts/assets/tutorial.ts draws.
 */
export const TUTORIAL_CARDS = [
  { handle: 'glen', tier: 'Uncommon' },
  { handle: 'ivko', tier: 'Common' },
  { handle: 'wrenn', tier: 'Tier 2 Epic' },
  { handle: 'lyng', tier: 'Uncommon' },
  { handle: 'mirou', tier: 'Common' },
  { handle: 'brixx', tier: 'Tier 1 Superior' },
];
