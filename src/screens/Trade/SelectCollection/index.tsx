/*
 * Shows the collection home for the category of the trade and sends the chosen group on to the
 * next step.
 */
import { useAppSelector } from '@/core/store';
import { popTo } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { selectTradeCollectionSet } from '@/routes/trade';
import { LibraryCategory, NewHome } from '@/screens/Collection/shared';

/** The first step when adding items to a trade: pick a group of the owner's collections. */
export default function SelectCollection(
  props: ShownScreenProps<'nuvra.collection.screens.SelectCollection'>,
) {
  const { componentId, createTradeScreenId, direction, userId } = props;
  // Comes from the trade's state, where `SelectCategory` puts it, and reaches `NewHome` through
  // `LibraryCategory`.
  const category = useAppSelector(({ screens }) => screens.trade.CreateTrade.category);
  return (
    <LibraryCategory value={category}>
      <NewHome
        {...props}
        goToTradeCollectionSet={(type) =>
          selectTradeCollectionSet(componentId, {
            // Binds the id of the trade screen now, so later steps can return straight to it
            // without knowing the screens in between.
            backToTrade: () => popTo(createTradeScreenId),
            direction,
            type,
            userId,
          })
        }
      />
    </LibraryCategory>
  );
}
