/*
 * Lists the teams of one category in a picker, grouped by the first character of the team name,
 * with the short name in brackets after it. Props other than the category go unchanged to
 * `PickerList`.
 */
import { imageSourceFromList } from '@/components/ui/images';
import { useAllTeams } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { PickerList } from '../PickerList';
import { groupByFirstLetter } from '../sections';

export default function TeamSelect({ category, ...handlers }: ShownScreenProps<'nuvra.filters.TeamSelect'>) {
  return (
    <PickerList
      {...handlers}
      query={useAllTeams({ categoryId: category })}
      sections={(teams) => groupByFirstLetter(teams, ({ name }) => name)}
      format={({ id, name, shortName, images }) => ({
        id,
        title: `${name} (${shortName})`,
        image: imageSourceFromList(images, { name: 'team_logo' }, true) ?? undefined,
      })}
    />
  );
}
