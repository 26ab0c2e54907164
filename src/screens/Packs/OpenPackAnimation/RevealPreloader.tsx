import { StyleSheet, View } from 'react-native';
import { Text } from '@/theme/Text';
import { Backgrounds } from '../OpenPackContent/Backgrounds';

/** Renders the backgrounds and font of the reveal invisibly, so that browsers load them in advance. */
export function RevealPreloader({ backgrounds }: { backgrounds: readonly number[] }) {
  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <Backgrounds images={backgrounds} shown={undefined} />
      <Text style={styles.text}>!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { ...StyleSheet.absoluteFill, opacity: 0 },
  text: { fontFamily: 'Russo One' },
});
