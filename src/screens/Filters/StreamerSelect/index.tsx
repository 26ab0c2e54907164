import { imageSourceFromList } from '@/components/ui/images';
import { useAllStreamers } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { PickerList } from '../PickerList';
import { byFirstLetter } from '../sections';

/** Of whichever category: here the service has them all. */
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
      sections={(streamers) => byFirstLetter(streamers, ({ handle }) => handle)}
      format={({ id, handle, name, images }) => ({
        id,
        title: `${handle} (${name})`,
        image: imageSourceFromList(images, { name: 'portrait' }, true) ?? undefined,
      })}
    />
  );
}
