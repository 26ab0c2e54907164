import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const devSection: SectionRecord = {
  name: 'dev',
  screens: {
    SvgPreview: { path: 'nuvra.screens.dev.previewSvgCards', load: placeholder('SVG Preview') },
  },
};
