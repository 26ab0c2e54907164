/*
 * Loads the user's packs of one template and shows them in a carousel, with buttons for the
 * selected one. The only state is the index last reported by the carousel. A position within the
 * current list is derived from it on each render, and the title, heading, carousel and footer all
 * follow that position. Once the list is empty, the screen closes itself.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { useCategoryId } from '@/core/store';
import { useAllOwnedPacksForTemplate } from '@/data/queryHooks';
import { mergeOptions, pop, useIsShown } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { CarouselFooter } from './CarouselFooter';
import { PackCarousel } from './PackCarousel';

/** Lets the user swipe through the unopened packs of one template, to open or sell them. */
export default function OpenPack({
  componentId,
  packTemplateId,
}: ShownScreenProps<'nuvra.packs.screens.OpenPack'>) {
  const categoryId = useCategoryId();
  const { data: packs, error, isLoading, refetch } = useAllOwnedPacksForTemplate(categoryId, packTemplateId);
  // An index rather than an id, so when the selected pack is gone, the one after it moves into its
  // place. With index 2 of three packs and one pack removed, the position becomes 1 and the title
  // "2/2".
  const [chosen, setChosen] = useState(0);
  const isShown = useIsShown();

  const count = packs?.length ?? 0;
  // If the pack at the end was selected and then opened or put up for sale, the selected index is now too high.
  const position = Math.max(0, Math.min(chosen, count - 1));
  // The title is empty before the packs have loaded, and "0/0" if there are none.
  const title = packs ? `${count && position + 1}/${count}` : '';
  useEffect(() => mergeOptions(componentId, { topBar: { title } }), [componentId, title]);

  // False while the packs are undefined, so the screen doesn't close before the first answer.
  const isEmptied = packs?.length === 0;
  // If another screen covers this one when the last pack goes, closing waits. The effect runs
  // again when this screen is shown.
  useEffect(() => {
    if (isEmptied && isShown) pop(componentId);
  }, [isEmptied, isShown, componentId]);

  return (
    <LoadedContent data={packs} error={error} isLoading={isLoading} onRetry={refetch}>
      {(shown) => {
        const pack = shown[position];
        // Reached with an empty list, for the moment until the screen has closed.
        if (!pack) return <Loader />;
        return (
          <View style={styles.page}>
            <Text numberOfLines={2} role="heading" style={styles.name}>
              {pack.packTemplate.name || 'Packs'}
            </Text>
            <View style={styles.packs}>
              <PackCarousel packs={shown} position={position} onChange={setChosen} />
            </View>
            <CarouselFooter pack={pack} />
          </View>
        );
      }}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  name: {
    ...texts.heading,
    alignSelf: 'center',
    maxWidth: '80%',
    marginVertical: space.m,
    textAlign: 'center',
  },
  packs: { flex: 1, justifyContent: 'center' },
});
