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
import { PageFooter } from './PageFooter';

interface Props {
  children: ReactNode;
  /**
   * Places the content at the top instead of in the middle. Use this if `layer` shows the same content there, so that
   * it doesn't move when the layer closes.
   */
  isFromTop?: boolean;
  /** Contains the button that continues. Doesn't scroll. */
  footer?: ReactNode;
  /** A question or hint that covers the whole page. Until it closes, the page can't be used. */
  layer?: ReactNode;
  /** An animation in front of the page. The page can still be used. */
  fireworks?: ReactNode;
}

export function TutorialPage({ children, isFromTop = false, footer, layer, fireworks }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const insets = { paddingTop: top + space.page, paddingBottom: footer ? space.l : bottom + space.page };
  return (
    <View style={styles.screen}>
      <AuthBackground image={light} />
      <Coverable isCovered={Boolean(layer)} style={styles.page}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={[styles.scrolled, insets]}>
          <Animated.View style={[styles.block, isFromTop && styles.fromTop, fadeIn(500)]}>
            {children}
          </Animated.View>
        </ScrollView>
        {footer && <PageFooter>{footer}</PageFooter>}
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
