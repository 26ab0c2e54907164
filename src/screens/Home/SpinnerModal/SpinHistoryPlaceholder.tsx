/*
 * Stands in for the rows of the spin history while the list is empty, handing `LoadedContent` the
 * loading, failed and empty cases from the store.
 */
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getSpinnerHistory } from '../Home/slice';

export function SpinHistoryPlaceholder() {
  const dispatch = useAppDispatch();
  const { spinHistory, loading } = useAppSelector(({ screens }) => screens.home.Home);
  // `loading` is a number, so this holds until it is back at 0.
  const isLoading = loading > 0;
  // Missing `spins` count as an error, an empty array doesn't. The child renders nothing, because
  // the list draws the rows itself.
  return (
    <LoadedContent
      data={spinHistory.spins}
      isLoading={isLoading}
      error={!spinHistory.spins}
      onRetry={() => dispatch(getSpinnerHistory())}
      empty={
        <EmptyMessage
          translate
          title="No spins yet"
          titleTranslationKey="label_noSpins"
          message="Your wins will show up here."
          messageTranslationKey="label_winsAreListedHere"
        />
      }
    >
      {() => null}
    </LoadedContent>
  );
}
