/*
 * Registers the filter screens by path, with a dynamic import for each, so a picker's module is
 * requested when its `load` is called. The paths must match those used to open the screens;
 * `nuvra.filters.TypeTemplate` differs from its folder name.
 */
import type { SectionRecord } from '@/core/registry/types';

export const filterSection: SectionRecord = {
  name: 'filters',
  screens: {
    MarketSort: { path: 'nuvra.filters.SortSelect', load: () => import('./SortSelect') },
    Player: { path: 'nuvra.filters.PlayerSelect', load: () => import('./PlayerSelect') },
    Team: { path: 'nuvra.filters.TeamSelect', load: () => import('./TeamSelect') },
    Treatment: { path: 'nuvra.filters.TreatmentSelect', load: () => import('./TreatmentSelect') },
    Streamer: { path: 'nuvra.filters.StreamerSelect', load: () => import('./StreamerSelect') },
    TypeTemplate: { path: 'nuvra.filters.TypeTemplate', load: () => import('./TypeTemplateSelect') },
  },
};
