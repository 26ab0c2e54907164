/*
 * Arranges the slots in rows of two on top of a frame with a line down its middle. If there are
 * exactly five, the last one sits in the center instead of starting a third row. All sizes follow
 * from the width of the window.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { shrinkIn } from '@/components/ui/entrances';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { RosterCardItem, slotWidth } from './RosterCardItem';
import type { Slot } from './slots';

interface Props {
  slots: readonly Slot[];
  onPress: (slot: Slot) => void;
}

export function RosterSlots({ slots, onPress }: Props) {
  const window = useWindowDimensions();
  // Divides by three because the middle slot has to fit between the two columns. A window 390 wide
  // gives a card width of 88 and slots of 100.
  const width = Math.floor((window.width - 124) / 3);
  // Half a slot, so the sides of the frame run behind the centers of the outer slots.
  const inset = slotWidth(width) / 2;
  // The frame comes first so that the slots are drawn over it. Even places go left and odd ones
  // right. The second argument of `shrinkIn` grows by 50 with each place, from 700 for the first
  // slot to 900 for the fifth.
  return (
    <View style={styles.slots}>
      <View style={[styles.frame, { left: inset, right: inset }]}>
        <View style={styles.middleLine} />
      </View>
      {slots.map((slot, place) => (
        <View
          key={slot.role.id}
          // With five slots, the last one is in the middle, and its view covers the others. Let their presses through.
          pointerEvents="box-none"
          style={[
            place === 4 && slots.length === 5 ? styles.middle : styles.half,
            place % 2 === 1 && styles.right,
          ]}
        >
          <Animated.View style={shrinkIn(300, 700 + 50 * place)}>
            <RosterCardItem slot={slot} width={width} onPress={() => onPress(slot)} />
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slots: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.xl, marginHorizontal: space.page },
  half: { width: '50%', alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  frame: {
    position: 'absolute',
    top: '12%',
    bottom: '12%',
    alignItems: 'center',
    borderWidth: 2,
    borderRadius: corner.inner,
    borderColor: colors.darkPurple,
  },
  middleLine: { width: 2, height: '100%', backgroundColor: colors.darkPurple },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
