import light from '@assets/images/backgrounds/packopening/epic.jpg';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { Coverable } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { AuthBackground } from '../../kit/AuthBackground';
import { Foot } from './Foot';

interface Props {
  children: ReactNode;
  /** Begins at the top, where a layer has the same. */
  isFromTop?: boolean;
  /** The way on: always in sight. */
  foot?: ReactNode;
  /** Lies over the whole page, which is out of reach meanwhile. */
  layer?: ReactNode;
  /** The same, but only to look at. */
  fireworks?: ReactNode;
}

/** A step of a tutorial: in the middle of the screen, or scrolling where the screen is low. */
export function TutorialPage({ children, isFromTop = false, foot, layer, fireworks }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const insets = { paddingTop: top + space.page, paddingBottom: foot ? space.l : bottom + space.page };
  return (
    <View style={styles.screen}>
      <AuthBackground image={light} />
      <Coverable isCovered={Boolean(layer)} style={styles.page}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={[styles.scrolled, insets]}>
          <Animated.View style={[styles.block, isFromTop && styles.fromTop, fadeIn(500)]}>
            {children}
          </Animated.View>
        </ScrollView>
        {foot && <Foot>{foot}</Foot>}
      </Coverable>
      {layer}
      {fireworks}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  page: { flex: 1 },
  scrolled: { flexGrow: 1, paddingHorizontal: space.page },
  block: { flexGrow: 1, justifyContent: 'center', gap: space.l },
  fromTop: { justifyContent: 'flex-start' },
});
