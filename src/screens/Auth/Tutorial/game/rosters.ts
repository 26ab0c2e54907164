/**
 * Fixed figures for the tutorial's two rosters; the two chances must add up to 100%.
 */
export const USER_SIDE = {
  name: 'Onboarding',
  rating: 51,
  chance: '41%',
  stats: { teamChemistry: 0, mapBonus: 0, countryChemistry: 0, roleChemistry: 0 },
};

export const NUVRA_SIDE = {
  name: 'Ursa Prime',
  rating: 54,
  chance: '59%',
  stats: { teamChemistry: 0.25, mapBonus: 0, countryChemistry: 0.25, roleChemistry: 0 },
};
