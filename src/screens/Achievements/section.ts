import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const achievementsSection: SectionRecord = {
  name: 'achievements',
  screens: {
    Home: { path: 'nuvra.screens.achievements.Home', load: placeholder('Quests') },
    Claim: { path: 'nuvra.screens.achievements.Claim', load: placeholder('Claim') },
  },
};
