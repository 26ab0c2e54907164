import type { UltimateTeamRoster } from '@/data/records';
import { t } from '@/translations/t';

/** A value of -0.05 is a penalty of 5%. */
export const statsOf = ({
  cardLevel = 0,
  position = 0,
  countryChemistry = 0,
  teamChemistry = 0,
}: Partial<UltimateTeamRoster['stats']> = {}) => [
  { label: t('label_cardLevel', 'CARD LEVEL'), value: cardLevel },
  { label: t('label_role', 'ROLE'), value: position },
  { label: t('label_countryLoud', 'COUNTRY'), value: countryChemistry },
  { label: t('label_teamBonus', 'TEAM BONUS'), value: teamChemistry },
];
