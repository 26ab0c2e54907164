/*
 * Lays out the page for a free gift: a heading, the gift's name and its image, above a CONTINUE
 * button. `FreePacks` and `FreeSpin` supply the name and the image. Until a name is given, a
 * loader takes the gift's place.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn, riseIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { dismissAllModals } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /** Name of the gift. Without it, the page shows a loader. */
  name?: string;
  /** Image of the gift. */
  children: ReactNode;
}

export function DropPage({ name, children }: Props) {
  const insets = useSafeAreaInsets();
  // The bottom padding adds the safe area to the normal page padding, so an inset of 34 moves the
  // button up by 34. The button stays outside the condition, so the user can leave even while the
  // loader shows. It dismisses all open modals, not just this page.
  return (
    <Animated.View style={[styles.page, { paddingBottom: insets.bottom + space.page }, fadeIn(300)]}>
      {name === undefined ? (
        <Loader />
      ) : (
        <View style={styles.drop}>
          <Text style={styles.note}>YOUR FREE DROP</Text>
          <Animated.View style={fadeIn(500, 750)}>
            <Text style={styles.name}>{name}</Text>
          </Animated.View>
          <Animated.View style={[styles.image, riseIn(500, 750)]}>{children}</Animated.View>
        </View>
      )}
      <PillButton label="CONTINUE" look="primary" size="large" onPress={() => void dismissAllModals()} />
    </Animated.View>
  );
}

/**
 * The image area is a square of full width that may shrink, which leaves room for the texts on a
 * low screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: space.page, backgroundColor: colors.darkPurple },
  drop: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  note: texts.note,
  name: { ...texts.display, textAlign: 'center' },
  image: { flexShrink: 1, width: '100%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
});
