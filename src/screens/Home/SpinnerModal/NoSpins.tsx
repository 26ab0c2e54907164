import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getSpinnerHistory } from '../Home/slice';

/** Stands in place of the history while there is none: it is on its way, has failed, or begins with the next spin. */
export function NoSpins() {
  const dispatch = useAppDispatch();
  const { spinHistory, loading } = useAppSelector(({ screens }) => screens.home.Home);
  const isLoading = loading > 0;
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
