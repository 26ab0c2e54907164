import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

/** The background of the top bar, which is the same in every category. */
export function CategoryBackground() {
  return (
    <View style={styles.background}>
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
  background: { position: 'absolute', inset: 0, backgroundColor: colors.darkPurple },
  glow: { flex: 1, opacity: 0.5 },
});
