/*
 * Lays a centred, 60-point animation over its parent; the layer takes no touches, so a press still
 * reaches whatever lies beneath it.
 */
import selected from '@assets/animations/selected.json';
import { StyleSheet, View } from 'react-native';
import { VectorAnimation } from '@/platform/VectorAnimation';

export function SelectionMark() {
  return (
    <View style={styles.layer} pointerEvents="none">
      <VectorAnimation source={selected} style={styles.animation} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 11, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 60, height: 60 },
});
