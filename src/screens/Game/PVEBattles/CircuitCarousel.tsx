import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { sendEvent } from '@/core/analytics/sendEvent';
import type { Circuit } from '@/data/records';
import { space } from '@/theme/scale';
import { CircuitCard } from './CircuitCard';

interface Props {
  /** One group: a base circuit, then its prestige circuits in their order. */
  circuits: readonly Circuit[];
  goToSelectCircuit: (circuit: Circuit) => void;
}

/** So much of the next card shows that there is one. */
const PEEK = space.page;

/** A group of circuits side by side; each comes to rest at the left. */
export function CircuitCarousel({ circuits, goToSelectCircuit }: Props) {
  const { width } = useWindowDimensions();
  const isAlone = circuits.length === 1;
  const cardWidth = width - 2 * space.page - (isAlone ? 0 : 2 * PEEK);

  const select = (circuit: Circuit) => {
    sendEvent('Open Game Circuit', circuit.name);
    goToSelectCircuit(circuit);
  };

  return (
    <ScrollView
      horizontal
      bounces={false}
      scrollEnabled={!isAlone}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      disableIntervalMomentum
      snapToInterval={cardWidth + space.page}
      contentContainerStyle={styles.cards}
    >
      {circuits.map((circuit, place) => (
        <ItemErrorBoundary key={circuit.id}>
          <CircuitCard
            circuit={circuit}
            before={circuits[place - 1]}
            width={cardWidth}
            onPress={() => select(circuit)}
          />
        </ItemErrorBoundary>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.page, paddingHorizontal: space.page },
});
