// Other modules run when they are first used. This one must listen for links right away.
import '@/platform/links';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { fromScreens } from '@/core/fromScreens';
import { setupApp } from '@/core/setupApp';
import { splashCover } from '@/core/splashCover';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { crashReports } from '@/platform/crashReports';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { onceRendered } from '@/platform/onceRendered';
import { handlePushMessages } from '@/platform/push';
import { SplashCover } from '@/screens/Auth/SplashScreen/SplashCover';
import { openPageFromUrl } from '@/screens/Dev/openPageFromUrl';
import { reloadOpenChallenges } from '@/screens/Game/shared';
import { preloadHomeData, reloadHomeData } from '@/screens/Home/shared';
import { sections } from '@/screens/sections';
import { loadFonts } from '@/theme/loadFonts';

/** Runs before anything is rendered. */
export function start(): void {
  // React Native's warnings would cover the tabs. The terminal shows them too.
  if (__DEV__) LogBox.ignoreAllLogs();
  handlePushMessages();
  crashReports.start();
  keepLaunchScreen();
  loadFonts();
  // Register the root component before this code ends: phones render it right after that, and would crash without it.
  registerRootComponent(Root);
}

/** Renders nothing until the phone's safe areas are known, or the logo would jump. */
export const Root = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <App />
  </SafeAreaProvider>
);

/** Renders the logo first, then sets up the app behind it. So `SplashCover` must not use the store or the navigator. */
function App() {
  const [isSetUp, setIsSetUp] = useState(false);

  useEffect(() => {
    onceRendered(() => {
      setUp();
      setIsSetUp(true);
    });
    // Android may launch the app again without reloading its code. Start with the logo then, too.
    return () => splashCover.set({});
  }, []);

  return (
    <>
      {isSetUp && <NavigatorRoot />}
      <SplashCover />
    </>
  );
}

/** Injects what the core, a lower layer, needs from the screens. */
function setUp(): void {
  // The app normally starts with this screen, so include it in the browser's first bundle.
  require('@/screens/Auth/SplashScreen');
  fromScreens.preloadHomeData = preloadHomeData;
  fromScreens.reloadHomeData = reloadHomeData;
  fromScreens.reloadOpenChallenges = reloadOpenChallenges;
  setupApp(sections, openPageFromUrl);
}
