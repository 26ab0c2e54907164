/*
 * Lays a glowing gradient in the given colour over an item while its image loads, and lets it go
 * once the item is revealed. The entrance and exit styles sit on two nested views, so the exit can
 * be added without replacing the entrance.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { glimmerEntrance, glimmerExit, type Phase } from '@/components/reveal/motion';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';

interface Props {
  color: string;
  phase: Phase;
  isRound?: boolean;
}

export function Glimmer({ color, phase, isRound = false }: Props) {
  // Nothing is mounted for an item that is still to come, so the entrance starts when its turn
  // does.
  if (phase === 'coming') return null;
  // Applied to the gradient as well as to the view around it, because a parent's rounded corners
  // don't clip its children by default.
  const shape = isRound ? styles.round : styles.card;
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, glimmerEntrance]}>
      <Animated.View
        style={[styles.light, shape, { boxShadow: `0 0 44px ${color}` }, phase === 'revealed' && glimmerExit]}
      >
        <LinearGradient
          colors={[colors.transwhite05, color, colors.transwhite70, color, colors.transwhite05]}
          locations={[0, 0.3, 0.5, 0.7, 1]}
          start={{ x: 0, y: 0.1 }}
          end={{ x: 1, y: 0.9 }}
          style={[styles.light, shape]}
        />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  light: { flex: 1 },
  card: { borderRadius: 18 },
  round: { borderRadius: corner.round },
});
