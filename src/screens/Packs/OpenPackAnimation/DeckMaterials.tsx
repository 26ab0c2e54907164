import { StyleSheet, View } from 'react-native';
import { Text } from '@/theme/Text';
import { Backgrounds } from '../OpenPackContent/Backgrounds';

/** What the reveal begins with, drawn unseen while the opening plays: a browser fetches what it has to draw. */
export function DeckMaterials({ grounds }: { grounds: readonly number[] }) {
  return (
    <View aria-hidden pointerEvents="none" style={styles.unseen}>
      <Backgrounds pictures={grounds} shown={undefined} />
      <Text style={styles.call}>!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { ...StyleSheet.absoluteFill, opacity: 0 },
  call: { fontFamily: 'Russo One' },
});
