import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/ui/Carousel';
import { Loader } from '@/components/ui/Loader';
import { useWhenPassed } from '@/components/ui/useWhenPassed';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useEventPacks } from '@/data/queryHooks';
import { TranslatedText } from '@/translations/TranslatedText';
import { fetchEventsOfThisMonth } from '../../ContentCalendar/slice';
import { blockStyles } from '../blocks/blockStyles';
import { BestPack } from './BestPack';
import { EventCard } from './EventCard';
import { bestPack, packIdOf, packIdsOf, selectEvents, shownEvents } from './selectEvents';

const HEIGHT = 174;

/** What goes on now and soon. `componentId`: the screen that holds it, on whose stack events open. */
export function EventsCarousel({ componentId }: { componentId: string }) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const categoryId = useCategoryId();
  const { events, loading } = useAppSelector(({ screens }) => screens.home.ContentCalendar);
  // The pack of an event that has begun may have changed.
  useWhenPassed(
    events.map(({ start }) => start),
    () => dispatch(fetchEventsOfThisMonth()),
  );

  const selected = selectEvents(events, Date.now());
  const ids = packIdsOf(selected);
  const { data, isPending } = useEventPacks(ids);
  const packs = (data ?? []).filter((pack) => pack.categoryId === categoryId);
  const shown = shownEvents(selected);
  if (ids.length > 0 && isPending) return null;
  if (packs.length === 0 && shown.length === 0) return null;

  const best = bestPack(packs);
  // One alone has the whole row.
  const slideWidth = shown.length > 1 ? width / 1.5 : width - 28;
  const lookAt = (steps: number) => {
    'worklet';
    return {
      transformOrigin: 'left',
      transform: [{ translateX: steps * slideWidth }, { scale: 1 - 0.2 * Math.min(1, Math.abs(steps)) }],
    };
  };
  return (
    <View style={styles.block}>
      <TranslatedText
        translationKey={shown.length > 0 ? 'label_contentCalendar' : 'label_getPacks'}
        style={[blockStyles.title, styles.title]}
      >
        {shown.length > 0 ? 'Content Calendar' : 'Get Packs'}
      </TranslatedText>
      {shown.length > 0 ? (
        <Carousel
          isRing
          items={shown}
          keyOf={({ id }) => id}
          itemWidth={slideWidth}
          height={HEIGHT}
          left={20}
          lookAt={lookAt}
          renderItem={(event) => (
            <View style={styles.slide}>
              <EventCard
                event={event}
                pack={packs.find(({ id }) => id === packIdOf(event))}
                componentId={componentId}
              />
            </View>
          )}
        />
      ) : loading > 0 ? (
        <Loader />
      ) : (
        best && <BestPack pack={best} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 10 },
  title: { marginHorizontal: 20 },
  slide: { flex: 1, paddingRight: 12 },
});
