import { useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { LibraryCategory, NewCollectionSet } from '@/screens/Collection/shared';

/** The second step when adding items to a trade: pick a collection from the group. */
export default function SelectCollectionSet(
  props: ShownScreenProps<'nuvra.collection.screens.trade.SelectCollectionSet'>,
) {
  const category = useAppSelector(({ screens }) => screens.trade.CreateTrade.category);
  return (
    <LibraryCategory value={category}>
      <NewCollectionSet {...props} />
    </LibraryCategory>
  );
}
