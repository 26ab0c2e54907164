import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

/** The bar's ground, the same in every category. */
export function CategoryBackground() {
  return (
    <View style={styles.ground}>
      <LinearGradient
        colors={[colors.darkPurple, colors.darkPink]}
        start={{ x: 0.85, y: 1 }}
        end={{ x: 1, y: -1 }}
        style={styles.glow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0, backgroundColor: colors.darkPurple },
  glow: { flex: 1, opacity: 0.5 },
});
