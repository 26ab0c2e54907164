import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const packsSection: SectionRecord = {
  name: 'packs',
  screens: {
    Home: { path: 'nuvra.packs.screens.home', load: placeholder('Packs', { isRoot: true }) },
    OwnedPacks: { path: 'nuvra.packs.screens.OwnedPacks', load: placeholder('Owned Packs') },
    OpenPack: { path: 'nuvra.packs.screens.OpenPack', load: placeholder('Open Pack') },
    OpenPackAnimation: {
      path: 'nuvra.packs.screens.OpenPackAnimation',
      load: placeholder('Open Pack Animation'),
    },
    OpenPackContent: { path: 'nuvra.packs.screens.OpenPackContent', load: placeholder('Open Pack Content') },
    OpenPackStatistics: {
      path: 'nuvra.packs.screens.OpenPackStatistics',
      load: placeholder('Open Pack Statistics'),
    },
    ViewPack: { path: 'nuvra.packs.screens.viewPack', load: placeholder('View Pack') },
    ConfirmBuyPack: { path: 'nuvra.packs.screens.ConfirmBuyPack', load: placeholder('Confirm Buy Pack') },
  },
};
