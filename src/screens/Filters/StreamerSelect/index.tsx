/*
 * Lists streamers in a picker, grouped by the first character of their handle, with rows titled
 * like "handle (name)". The category is a constant here, so this screen takes just the two
 * handlers from its props and passes them on by name.
 */
import { imageSourceFromList } from '@/components/ui/images';
import { useAllStreamers } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { PickerList } from '../PickerList';
import { groupByFirstLetter } from '../sections';

/** The picker always lists this category's streamers, whichever category the app shows. */
const STREAMERS_CATEGORY = 1;

export default function StreamerSelect({
  handleSelect,
  handleClose,
}: ShownScreenProps<'nuvra.filters.StreamerSelect'>) {
  return (
    <PickerList
      handleSelect={handleSelect}
      handleClose={handleClose}
      query={useAllStreamers(STREAMERS_CATEGORY)}
      sections={(streamers) => groupByFirstLetter(streamers, ({ handle }) => handle)}
      format={({ id, handle, name, images }) => ({
        id,
        title: `${handle} (${name})`,
        image: imageSourceFromList(images, { name: 'portrait' }, true) ?? undefined,
      })}
    />
  );
}
