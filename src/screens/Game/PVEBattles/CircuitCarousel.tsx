import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { sendEvent } from '@/core/analytics/sendEvent';
import type { Circuit } from '@/data/records';
import { space } from '@/theme/scale';
import { CircuitCard } from './CircuitCard';

interface Props {
  /** A base circuit, followed by its prestige circuits, which unlock one after the other. */
  circuits: readonly Circuit[];
  goToSelectCircuit: (circuit: Circuit) => void;
}

const NEXT_CARD_EDGE = 2 * space.page;

export function CircuitCarousel({ circuits, goToSelectCircuit }: Props) {
  const { width } = useWindowDimensions();
  const isAlone = circuits.length === 1;
  const cardWidth = width - 2 * space.page - (isAlone ? 0 : NEXT_CARD_EDGE);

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
      {circuits.map((circuit, index) => (
        <ItemErrorBoundary key={circuit.id}>
          <CircuitCard
            circuit={circuit}
            previous={circuits[index - 1]}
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
