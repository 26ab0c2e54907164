/*
 * Offers a fixed choice between cards and packs in a modal, reports the chosen entry to
 * `handleSelect`, and registers `handleClose` for closing the modal without needing a query.
 */
import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';

const TYPES = [
  { id: 'card', title: 'Card' },
  { id: 'pack', title: 'Pack' },
];

export default function TypeTemplateSelect({
  handleSelect,
  handleClose,
}: ShownScreenProps<'nuvra.filters.TypeTemplate'>) {
  useCloseModal(handleClose);
  return (
    <SectionedSelectList
      items={[{ title: 'Type', data: TYPES }]}
      formatItem={(type) => type}
      handleSelect={handleSelect}
    />
  );
}
