/*
 * Loads the active packs of the current category and season, then shows either the store or a page
 * with a retry button. The general and limited packs together decide which of the two appears.
 */
import { withAppSubHeader } from '@/components/shell/withAppSubHeader';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useActivePackTemplates } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { NoPacks } from './NoPacks';
import { Shop } from './Shop';

/**
 * Used when the settings contain no seasons.
 */
const DEFAULT_SEASON = '2022';

/** Shows the newest season, even if the user has chosen another one in the app. */
function PacksHome({ componentId }: ShownScreenProps<'nuvra.packs.screens.home'>) {
  const categoryId = useCategoryId();
  const season = useAppSelector(({ app }) => app.settings.seasons?.[0]);
  const { data, error, isLoading, isFetching, refetch } = useActivePackTemplates({
    categoryId,
    season: String(season ?? DEFAULT_SEASON),
  });
  // Empty until the data has arrived, so there are no times to wait for yet.
  const packs = data ? [...data.general, ...data.limited] : [];
  // Two packs give a list of four times, in which a missing start or end stays undefined. The
  // refetch brings in packs whose sale has begun or ended in the meantime.
  useRunAt(
    packs.flatMap(({ purchaseStart, purchaseEnd }) => [purchaseStart, purchaseEnd]),
    refetch,
  );
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {({ general, limited }) =>
        general.length + limited.length > 0 ? (
          <Shop componentId={componentId} packs={general} />
        ) : (
          <NoPacks isRetrying={isFetching} onRetry={refetch} />
        )
      }
    </LoadedContent>
  );
}

export default withAppSubHeader(PacksHome);
