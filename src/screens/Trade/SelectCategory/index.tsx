/*
 * Lets the user pick a category for the trade, stores it and moves on to the choice of a
 * collection. `LoadedContent` handles loading, failure and retry, so the list is built only from
 * categories that have arrived.
 */
import { imageSource } from '@/components/ui/images';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCategories } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { selectTradeCollection } from '@/routes/trade';
import { setCategory } from '../CreateTrade/slice';

export default function SelectCategory({
  componentId,
  direction,
  createTradeScreenId,
}: ShownScreenProps<'nuvra.trade.screens.SelectCategory'>) {
  const dispatch = useAppDispatch();
  const { otherUserId } = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  const { data, error, isLoading, refetch } = useCategories();

  const select = (categoryId: number) => {
    // Must come before the navigation, because `SelectCollection` reads the category from the
    // store and not from its props.
    dispatch(setCategory(categoryId));
    // Only for 'in' does the collection belong to the partner, so only then is a user id passed.
    // For 'out' it stays undefined.
    selectTradeCollection(componentId, {
      direction,
      createTradeScreenId,
      userId: direction === 'in' ? otherUserId : undefined,
    });
  };

  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(categories) => (
        <SectionedSelectList
          items={[{ title: '', data: categories }]}
          formatItem={({ id, name, iconUrl }) => ({ id, title: name, image: imageSource(iconUrl) })}
          handleSelect={select}
        />
      )}
    </LoadedContent>
  );
}
