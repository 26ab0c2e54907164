import { StyleSheet, View } from 'react-native';
import { PageSection } from '@/components/ui/PageSection';
import type { Circuit } from '@/data/records';
import { space } from '@/theme/scale';
import { CircuitCarousel } from './CircuitCarousel';
import { groupCircuits } from './circuitGroups';

interface Props {
  circuits: readonly Circuit[];
  goToSelectCircuit: (circuit: Circuit) => void;
}

export function Circuits({ circuits, goToSelectCircuit }: Props) {
  const { core, partners } = groupCircuits(circuits);
  return (
    <>
      {core && (
        <PageSection isWide title="2021 Core Circuit" titleTranslationKey="label_2020CoreCircuits">
          <CircuitCarousel circuits={core} goToSelectCircuit={goToSelectCircuit} />
        </PageSection>
      )}
      {partners.length > 0 && (
        <PageSection isWide title="Partner Circuits" titleTranslationKey="label_partnerCircuits">
          <View style={styles.partners}>
            {partners.map((group) => (
              <CircuitCarousel key={group[0].id} circuits={group} goToSelectCircuit={goToSelectCircuit} />
            ))}
          </View>
        </PageSection>
      )}
    </>
  );
}

const styles = StyleSheet.create({ partners: { gap: space.l } });
