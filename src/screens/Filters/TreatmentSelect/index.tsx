/*
 * Lists the treatments found in the current season's packs of one category, grouped by tier. The
 * season comes from the store, and the pack query's data is replaced by the collected treatments
 * before `PickerList` gets it.
 */
import { useAppSelector } from '@/core/store';
import { formatSeasonsParam } from '@/data/format/seasons';
import { useAllPackTemplates } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { PickerList } from '../PickerList';
import { groupByTier } from '../sections';

/**
 * The service has no list of treatments (card designs), so this one is collected from the odds of the season's packs.
 */
export default function TreatmentSelect({
  category,
  ...handlers
}: ShownScreenProps<'nuvra.filters.TreatmentSelect'>) {
  const season = useAppSelector(({ app }) => app.season);
  const packs = useAllPackTemplates({ categoryId: category, season: formatSeasonsParam(season) });
  // While the query has no data, `data` stays undefined instead of becoming an empty list.
  return (
    <PickerList
      {...handlers}
      query={{ ...packs, data: packs.data && treatmentsIn(packs.data) }}
      sections={groupByTier}
      format={({ id, name }) => ({ id, title: name })}
    />
  );
}

/**
 * Several packs can name the same treatment, so the map keeps one entry for each id: the last one
 * read, in the place of the first. Packs without odds add nothing.
 */
const treatmentsIn = (packs: readonly PackTemplate[]) => [
  ...new Map(
    packs
      .flatMap(({ treatmentsChance = [] }) => treatmentsChance)
      .map(({ treatmentId: id, tier, name }) => [id, { id, tier, name }]),
  ).values(),
];
