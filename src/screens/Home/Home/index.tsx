/*
 * Shows the Home tab to a signed-in user and runs the hooks that go with it, such as those for
 * links, session renewal and refreshing. `useEntrance` decides when the content appears; until
 * then it is transparent, enlarged and closed to touches. The floating buttons report their
 * height, which passes through state here to `HomeBody`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FloatingShortcutButtons } from '@/components/shell/FloatingShortcutButtons';
import { withAppSubHeader } from '@/components/shell/withAppSubHeader';
import { useLinks } from '@/core/links/useLinks';
import { useTokenRefresh } from '@/core/session/useTokenRefresh';
import { useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { HomeBody } from './HomeBody';
import { useHomeRefresh } from './refreshHome';
import { useEntrance } from './useEntrance';
import { usePushPermission } from './usePushPermission';
import { useTabHaptics } from './useTabHaptics';

type Props = ShownScreenProps<'nuvra.home.screens.home'>;

/**
 * The check sits in its own component because hooks can't be called conditionally. This way, those
 * of `SignedInHome` run only while there is a user, and stop on sign-out.
 */
function Home(props: Props) {
  const isSignedIn = useAppSelector(({ auth }) => Boolean(auth.user));
  return isSignedIn ? <SignedInHome {...props} /> : null;
}

function SignedInHome({ componentId }: Props) {
  useLinks();
  usePushPermission();
  useTokenRefresh();
  useHomeRefresh();
  useTabHaptics();
  const { isVisible, isLoaded } = useEntrance();
  // Stays 0 until the buttons have reported a height.
  const [buttonsHeight, setButtonsHeight] = useState(0);

  return (
    <View style={styles.screen}>
      <Animated.View
        pointerEvents={isVisible ? 'auto' : 'none'}
        style={[styles.body, entering, !isVisible && outside]}
      >
        <HomeBody componentId={componentId} buttonsHeight={buttonsHeight} isLoaded={isLoaded} />
        <FloatingShortcutButtons screen="home" componentId={componentId} onHeight={setButtonsHeight} />
      </Animated.View>
    </View>
  );
}

export default withAppSubHeader(Home);

/**
 * When `outside` drops out of the style list, the content fades in and shrinks from 1.5 to its
 * normal size within 250 ms.
 */
const entering = {
  opacity: 1,
  transform: [{ scale: 1 }],
  transitionProperty: ['opacity', 'transform'],
  transitionDuration: 250,
} as const;
/**
 * Stands last in the style list, so its values replace those of `entering`.
 */
const outside = { opacity: 0, transform: [{ scale: 1.5 }] };

/**
 * `overflow` cuts off the body while it is larger than the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.darkerPurple },
  body: { flex: 1 },
});
