import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { cancelTouch, recordTouch } from '@/platform/repeatedTaps';
import { TouchPause } from './Arrival';
import { wayBack } from './back';
import { Coverable } from './Coverable';
import { container, isLaunched, stateRendered } from './container';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { followFocus } from './focus';
import { followBack } from './history';
import { useIsCovered } from './overlays';
import { ShownOverlays } from './ShownOverlays';
import { TopStack } from './TopStack';

/** Each screen paints its own ground, so a transparent one lets what lies beneath show through. */
const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: 'transparent' } };

/** The whole of what the app shows, but for the logo over it. */
export function NavigatorRoot() {
  const look = useValue(defaults);
  const isCovered = useIsCovered();

  // Later than the container's own listener for "back", so this one is asked first.
  useEffect(() => followBack(wayBack), []);
  useEffect(followFocus, []);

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
      // Browsers cancel this alone.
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
        <TouchPause />
      </Coverable>
      <ShownOverlays />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1 },
});
