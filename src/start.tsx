import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { fromScreens } from '@/core/fromScreens';
import { setupApp } from '@/core/setupApp';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { onScreenShown } from '@/navigation/navigator';
import { crashReports } from '@/platform/crashReports';
import { loadFonts } from '@/platform/fonts';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { logError } from '@/platform/log';
import { handlePushMessages } from '@/platform/push';
import { openOnDemand } from '@/screens/Dev/onDemand';
import { preloadHomeData, reloadHomeData } from '@/screens/Home/shared';
import { sections } from '@/screens/sections';
import { fontFiles } from '@/theme/fonts';

/** What must exist before any screen, and what the lower rooms get of the higher ones. */
export function start(): void {
  handlePushMessages();
  crashReports.start();
  onScreenShown(({ name }) => crashReports.screenShown(name));
  keepLaunchScreen();
  fromScreens.preloadHomeData = preloadHomeData;
  fromScreens.reloadHomeData = reloadHomeData;
  setupApp(sections, openOnDemand);
  // The first screen's code, while the fonts are loaded and the app is put together.
  import('@/screens/Auth/SplashScreen').catch(() => undefined);
  // A phone draws the root as soon as this code has run, and stops if it isn't registered by then.
  registerRootComponent(App);
}

/** A text that is drawn before its font is there keeps the wrong one, so nothing is drawn before. */
function App() {
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => {
    loadFonts(fontFiles)
      .catch((error) => logError('The fonts were not loaded', error))
      .finally(() => setHasFonts(true));
  }, []);
  return hasFonts && <NavigatorRoot />;
}
