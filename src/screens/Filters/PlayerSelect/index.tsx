/*
 * Lists the players of one category in a picker, grouped by the first character of their handle,
 * with rows titled like "handle (name)". Props other than the category go unchanged to
 * `PickerList`, which gets the query, the grouping and the row format from here.
 */
import { imageSourceFromList } from '@/components/ui/images';
import { useAllPlayers } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { PickerList } from '../PickerList';
import { groupByFirstLetter } from '../sections';

export default function PlayerSelect({
  category,
  ...handlers
}: ShownScreenProps<'nuvra.filters.PlayerSelect'>) {
  return (
    <PickerList
      {...handlers}
      query={useAllPlayers(category)}
      sections={(players) => groupByFirstLetter(players, ({ handle }) => handle)}
      format={({ id, handle, name, images }) => ({
        id,
        title: `${handle} (${name})`,
        image: imageSourceFromList(images, { name: 'portrait', treatmentId: undefined }, true) ?? undefined,
      })}
    />
  );
}
