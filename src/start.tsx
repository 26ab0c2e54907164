// Modules run when they are first used. These begin at once: to hear of links, and to ask for the translations.
import '@/platform/links';
import '@/translations/i18n';
import { registerRootComponent } from 'expo';
import { fromScreens } from '@/core/fromScreens';
import { setupApp } from '@/core/setupApp';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { onScreenShown } from '@/navigation/navigator';
import { crashReports } from '@/platform/crashReports';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { handlePushMessages } from '@/platform/push';
import { openOnDemand } from '@/screens/Dev/onDemand';
import { reloadChallenges } from '@/screens/Game/shared';
import { preloadHomeData, reloadHomeData } from '@/screens/Home/shared';
import { sections } from '@/screens/sections';
import { loadFonts } from '@/theme/loadFonts';

/** What must exist before any screen, and what the lower rooms get of the higher ones. */
export function start(): void {
  handlePushMessages();
  crashReports.start();
  onScreenShown(({ name }) => crashReports.screenShown(name));
  keepLaunchScreen();
  loadFonts();
  fromScreens.preloadHomeData = preloadHomeData;
  fromScreens.reloadHomeData = reloadHomeData;
  fromScreens.reloadChallenges = reloadChallenges;
  setupApp(sections, openOnDemand);
  // The first screen's code, while the app is put together.
  import('@/screens/Auth/SplashScreen').catch(() => undefined);
  // A phone draws the root as soon as this code has run, and stops if it isn't registered by then.
  registerRootComponent(NavigatorRoot);
}
