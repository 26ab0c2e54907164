// Modules run when they are first used. This one begins at once, to hear of links.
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

/** What can't wait for the logo. */
export function start(): void {
  // Warnings would lie over the tabs. The terminal shows them too.
  if (__DEV__) LogBox.ignoreAllLogs();
  handlePushMessages();
  crashReports.start();
  keepLaunchScreen();
  loadFonts();
  // A phone draws the root as soon as this code has run, and stops if it isn't registered by then.
  registerRootComponent(Root);
}

/** Draws nothing before it is known what the phone's own bars leave: the logo would jump. */
export const Root = () => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <App />
  </SafeAreaProvider>
);

/** The logo first, the app behind it: what the logo needs may import neither store nor navigator. */
function App() {
  const [isSetUp, setIsSetUp] = useState(false);

  useEffect(() => {
    onceRendered(() => {
      setUp();
      setIsSetUp(true);
    });
    // The next launch begins with the logo again.
    return () => splashCover.set({});
  }, []);

  return (
    <>
      {isSetUp && <NavigatorRoot />}
      <SplashCover />
    </>
  );
}

/** Everything else, and what the lower rooms get of the higher ones. */
function setUp(): void {
  // Every start shows it, so a browser gets it with the first code.
  require('@/screens/Auth/SplashScreen');
  fromScreens.preloadHomeData = preloadHomeData;
  fromScreens.reloadHomeData = reloadHomeData;
  fromScreens.reloadOpenChallenges = reloadOpenChallenges;
  setupApp(sections, openPageFromUrl);
}
