import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const filterSection: SectionRecord = {
  name: 'filters',
  screens: {
    MarketSort: { path: 'nuvra.filters.SortSelect', load: placeholder('Sort') },
    Player: { path: 'nuvra.filters.PlayerSelect', load: placeholder('Player') },
    Team: { path: 'nuvra.filters.TeamSelect', load: placeholder('Team') },
    Treatment: { path: 'nuvra.filters.TreatmentSelect', load: placeholder('Treatment') },
    Streamer: { path: 'nuvra.filters.StreamerSelect', load: placeholder('Streamer') },
    TypeTemplate: { path: 'nuvra.filters.TypeTemplate', load: placeholder('Type') },
  },
};
