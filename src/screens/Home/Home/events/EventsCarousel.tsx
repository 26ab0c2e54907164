import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from '@/components/ui/Carousel';
import { PageSection } from '@/components/ui/PageSection';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch } from '@/core/store';
import { space } from '@/theme/scale';
import { fetchEventsOfThisMonth } from '../../ContentCalendar/slice';
import { BestPack } from './BestPack';
import { EventCard } from './EventCard';
import { SLIDE_HEIGHT } from './EventSlide';
import { bestPack, packIdOf } from './selectEvents';
import { useEvents } from './useEvents';

export function EventsCarousel({ componentId }: { componentId: string }) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { shown, packs, isLoading } = useEvents();
  useRunAt(
    shown.map(({ start }) => start),
    () => dispatch(fetchEventsOfThisMonth()),
  );
  if (isLoading || (packs.length === 0 && shown.length === 0)) return null;

  if (shown.length === 0) {
    const best = bestPack(packs);
    return (
      <PageSection title="Get Packs" titleTranslationKey="label_getPacks">
        {best && <BestPack pack={best} />}
      </PageSection>
    );
  }

  const slideWidth = shown.length > 1 ? width / 1.5 : width - 2 * space.page + space.m;
  const styleAt = (steps: number) => {
    'worklet';
    return {
      transformOrigin: 'left',
      transform: [{ translateX: steps * slideWidth }, { scale: 1 - 0.2 * Math.min(1, Math.abs(steps)) }],
    };
  };
  return (
    <PageSection isWide title="Content Calendar" titleTranslationKey="label_contentCalendar">
      <Carousel
        isRing
        items={shown}
        keyOf={({ id }) => id}
        itemWidth={slideWidth}
        height={SLIDE_HEIGHT}
        left={space.page}
        styleAt={styleAt}
        renderItem={(event) => (
          <View style={styles.place}>
            <EventCard
              event={event}
              pack={packs.find(({ id }) => id === packIdOf(event))}
              componentId={componentId}
            />
          </View>
        )}
      />
    </PageSection>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, paddingRight: space.m },
});
