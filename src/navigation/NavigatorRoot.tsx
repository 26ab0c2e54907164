import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { forgetTouch, hearTouch } from '@/platform/burst';
import { TouchPause } from './Arrival';
import { wayBack } from './back';
import { Coverable } from './Coverable';
import { container, isLaunched, stateDrawn } from './container';
import { defaults } from './defaults';
import { followFocus } from './focus';
import { followBack } from './history';
import { useIsCovered } from './overlays';
import { ShownOverlays } from './ShownOverlays';
import { useValue } from './signal';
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
      stateDrawn.tell();
    },
    [],
  );

  return (
    <GestureHandlerRootView
      onTouchStart={hearTouch}
      onTouchCancel={forgetTouch}
      // Browsers cancel this alone.
      onPointerCancel={forgetTouch}
      style={[styles.root, { backgroundColor: look?.background }]}
    >
      <StatusBar barStyle={look?.statusBar === 'dark' ? 'dark-content' : 'light-content'} />
      <Coverable isCovered={isCovered} style={styles.root}>
        <NavigationContainer
          ref={container}
          theme={theme}
          documentTitle={{ enabled: false }}
          onReady={() => isLaunched.set(true)}
          onStateChange={() => stateDrawn.tell()}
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
