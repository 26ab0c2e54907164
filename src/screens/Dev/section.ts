import type { SectionRecord } from '@/core/registry/types';

export const devSection: SectionRecord = {
  name: 'dev',
  screens: {
    SvgPreview: { path: 'nuvra.screens.dev.previewSvgCards', load: () => import('./SvgPreview') },
    PictureBook: { path: 'nuvra.screens.dev.pictureBook', load: () => import('./PictureBook') },
    CardBacks: { path: 'nuvra.screens.dev.cardBacks', load: () => import('./CardBacks') },
    ItemStates: { path: 'nuvra.screens.dev.itemStates', load: () => import('./ItemStates') },
    Kit: { path: 'nuvra.screens.dev.kit', load: () => import('./Kit') },
    CardGrid: { path: 'nuvra.screens.dev.cardGrid', load: () => import('./CardGrid') },
  },
};
