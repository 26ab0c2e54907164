import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import {
  SectionedSelectList,
  type SelectListRow,
  type SelectListSection,
} from '@/components/ui/SectionedSelectList';
import { useCloseModal } from '@/navigation/navigator';
import type { ScreenProps } from '@/navigation/types';

type PickerProps = ScreenProps['nuvra.filters.PlayerSelect'];

interface Props<Item> extends Pick<PickerProps, 'handleSelect' | 'handleClose'> {
  query: { data: Item[] | undefined; error: unknown; isLoading: boolean; refetch: () => unknown };
  sections: (items: Item[]) => SelectListSection<Item>[];
  format: (item: Item) => SelectListRow<number>;
}

export function PickerList<Item extends { id: number }>({
  query: { data, error, isLoading, refetch },
  sections,
  format,
  handleSelect,
  handleClose,
}: Props<Item>) {
  useCloseModal(handleClose);
  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message="No data available." />}
    >
      {(items) => (
        <SectionedSelectList items={sections(items)} formatItem={format} handleSelect={handleSelect} />
      )}
    </LoadedContent>
  );
}
