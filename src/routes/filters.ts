import { dismissAllModals, screen } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

interface PickerProps {
  category: number;
  handleSelect: (id: number | string) => void;
  handleClose: () => void;
}

interface PickerScreens {
  'nuvra.filters.SortSelect': PickerProps & {
    /** Whether "Need only" is on, which shows only items that the user doesn't own. */
    need?: boolean;
    toggleNeed?: () => void;
  };
  'nuvra.filters.PlayerSelect': PickerProps;
  'nuvra.filters.TeamSelect': PickerProps;
  'nuvra.filters.TreatmentSelect': PickerProps;
  'nuvra.filters.StreamerSelect': PickerProps;
  'nuvra.filters.TypeTemplate': PickerProps;
}

declare module '@/navigation/types' {
  interface ScreenProps extends PickerScreens {}
}

export interface FilterModalOptions {
  path: keyof PickerScreens;
  category: number;
  /** What is chosen, such as "Team": the picker's title becomes "Select Team". */
  title?: string;
  handleSelect: (id: number | string) => void;
  passProps?: Partial<ScreenProps['nuvra.filters.SortSelect']>;
}

/** Choosing a value closes all modals. */
export function openFilterModal({
  path,
  category,
  title = '',
  handleSelect,
  passProps,
}: FilterModalOptions): void {
  const props = {
    category,
    handleSelect: (id: number | string) => {
      handleSelect(id);
      dismissAllModals();
    },
    handleClose: dismissAllModals,
    ...passProps,
  };
  openModal(screen(path, props), {
    title: `${t('screenTitle_selectItemName', 'Select')} ${title}`,
    closeButtonId: 'closeFilterModal',
  });
}
