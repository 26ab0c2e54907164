/**
 * What the pack of the game's tutorial holds. Everybody gets these cards when they sign up, so the current season always
 * has them. Their pictures in the app are drawn by scripts/assets/tutorial.ts.
 */
export const TUTORIAL_CARDS = [
  { handle: 'glen', tier: 'Uncommon' },
  { handle: 'ivko', tier: 'Common' },
  { handle: 'wrenn', tier: 'Tier 2 Epic' },
  { handle: 'lyng', tier: 'Uncommon' },
  { handle: 'mirou', tier: 'Common' },
  { handle: 'brixx', tier: 'Tier 1 Superior' },
];
