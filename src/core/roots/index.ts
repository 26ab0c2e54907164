import { splashCover } from '@/core/splashCover';
import { prefetchCategories } from '@/data/queryHooks';
import type { OwnUser } from '@/data/records';
import { prepareScreens, screen, setRoot } from '@/navigation/navigator';
import { prepareRoot } from '@/navigation/prepared';
import type { DrawerLayout, RootLayout, TabLayout } from '@/navigation/types';
import { preloadLanguages } from '@/translations/i18n';
import { MAIN_TABS, tabsOf } from './tabs';

interface StartOptions {
  /** Restarts with the splash screen, which restores the session and then calls `startApp` again. */
  splashScreen?: boolean;
  componentId?: string;
  categoryId?: number | string;
}

const withoutTopBar = { topBar: { visible: false, drawBehind: true } };

const layouts = new Map<TabLayout[], DrawerLayout>();

/** Returns the same object for the same tabs, because the navigator recognizes a prepared root by its layout object. */
function tabsRoot(categoryId: StartOptions['categoryId']): DrawerLayout {
  const tabs = tabsOf(categoryId);
  const layout = layouts.get(tabs) ?? {
    id: 'nuvra.nav.screens.drawer',
    left: screen('nuvra.nav.screens.LeftDrawer', {}, { id: 'sideMenu' }),
    center: { id: MAIN_TABS, tabs },
  };
  layouts.set(tabs, layout);
  return layout;
}

type User = Pick<OwnUser, 'email' | 'verifiedEmail'>;

/** Users who signed up with a sign-in provider may have no email address, so they have nothing to confirm. */
export const mustConfirmEmail = ({ email, verifiedEmail }: User) => Boolean(email) && !verifiedEmail;

export function prepareStart(user: User | undefined): void {
  if (!user) prepareScreens(['nuvra.auth.screens.welcome']);
  else if (mustConfirmEmail(user)) prepareScreens(['nuvra.auth.onboarding.confirmEmail']);
  else prepareScreens(['nuvra.home.screens.home', 'nuvra.nav.screens.LeftDrawer']);
}

/**
 * Renders the tabs behind the splash screen. Call this after the translations have loaded: some components keep the
 * texts that they rendered first.
 */
export function prepareTabs(user: User, categoryId: number): void {
  if (mustConfirmEmail(user)) return;
  // Format a number now: the first time is slow, because it loads the locale's rules.
  (0).toLocaleString();
  void prepareRoot(tabsRoot(categoryId), prefetchCategories);
}

export function resetToSplash(): void {
  setRoot({ screen: screen('nuvra.splashScreen', {}, { options: withoutTopBar }) });
}

function openRoot(root: RootLayout): void {
  setRoot(root, () => {
    splashCover.set(undefined);
    preloadLanguages();
  });
}

export function showWelcome(): void {
  openRoot({
    stack: { screens: [screen('nuvra.auth.screens.welcome', {}, { options: withoutTopBar })] },
  });
}

function showConfirmEmail(): void {
  openRoot({
    screen: screen(
      'nuvra.auth.onboarding.confirmEmail',
      { shouldResend: true },
      { options: { ...withoutTopBar, animation: 'none' } },
    ),
  });
}

export function changeTabs(user: User, { categoryId }: StartOptions = { categoryId: 1 }): void {
  if (mustConfirmEmail(user)) return;
  openRoot({ drawer: tabsRoot(categoryId) });
}

export function startApp(
  user: User,
  options: StartOptions = { splashScreen: false, componentId: '', categoryId: 1 },
): void {
  if (mustConfirmEmail(user)) showConfirmEmail();
  else if (options.splashScreen) resetToSplash();
  else changeTabs(user, options);
}
