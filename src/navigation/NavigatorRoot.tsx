import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { cancelTouch, recordTouch } from '@/platform/repeatedTaps';
import { handleBackButton } from './backButton';
import { backNavigation } from './backNavigation';
import { Coverable } from './Coverable';
import { container, isLaunched, stateRendered } from './container';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { restoreFocus } from './focus';
import { useIsCovered } from './overlays';
import { TransitionTouchBlocker } from './ScreenEntrance';
import { ShownOverlays } from './ShownOverlays';
import { TopStack } from './TopStack';

/** Screens set their own background. This one is transparent, so that a transparent screen shows the one below. */
const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: 'transparent' } };

export function NavigatorRoot() {
  const look = useValue(defaults);
  const isCovered = useIsCovered();

  // This listener is added after that of `NavigationContainer`, so React Native calls this one first.
  useEffect(() => handleBackButton(backNavigation), []);
  useEffect(restoreFocus, []);

  useEffect(
    () => () => {
      isLaunched.set(false);
      stateRendered.tell();
    },
    [],
  );

  return (
    <GestureHandlerRootView
      onTouchStart={recordTouch}
      onTouchCancel={cancelTouch}
      // When a touch turns into a scroll, browsers only send this event.
      onPointerCancel={cancelTouch}
      style={[styles.root, { backgroundColor: look?.background }]}
    >
      <StatusBar barStyle={look?.statusBar === 'dark' ? 'dark-content' : 'light-content'} />
      <Coverable isCovered={isCovered} style={styles.root}>
        <NavigationContainer
          ref={container}
          theme={theme}
          documentTitle={{ enabled: false }}
          onReady={() => isLaunched.set(true)}
          onStateChange={() => stateRendered.tell()}
        >
          <TopStack />
        </NavigationContainer>
        <TransitionTouchBlocker />
      </Coverable>
      <ShownOverlays />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
});
