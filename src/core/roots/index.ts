import { splashCover } from '@/core/splashCover';
import { readCategoriesAhead } from '@/data/queryHooks';
import type { OwnUser } from '@/data/records';
import { prepareScreens, screen, setRoot } from '@/navigation/navigator';
import { prepareRoot } from '@/navigation/prepared';
import type { DrawerLayout, RootLayout, TabLayout } from '@/navigation/types';
import { preloadLanguages } from '@/translations/i18n';
import { MAIN_TABS, tabsOf } from './tabs';

interface StartOptions {
  /** Through the splash screen, which resumes the session and comes back here. */
  splashScreen?: boolean;
  componentId?: string;
  categoryId?: number | string;
}

const bare = { topBar: { visible: false, drawBehind: true } };

const layouts = new Map<TabLayout[], DrawerLayout>();

/** The same tabs give the same layout, by which the navigator knows a prepared root again. */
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

type Starter = Pick<OwnUser, 'email' | 'verifiedEmail'>;

/** Some who came through a provider have no address, and no code would ever reach them. */
export const mustConfirmEmail = ({ email, verifiedEmail }: Starter) => Boolean(email) && !verifiedEmail;

/** Loads what a start with this user will show, while the splash screen plays its animation. */
export function prepareStart(user: Starter | undefined): void {
  if (!user) prepareScreens(['nuvra.auth.screens.welcome']);
  else if (mustConfirmEmail(user)) prepareScreens(['nuvra.auth.onboarding.confirmEmail']);
  else prepareScreens(['nuvra.home.screens.home', 'nuvra.nav.screens.LeftDrawer']);
}

/** Builds the tabs beneath the splash screen. What is drawn keeps its texts, so these must be there. */
export function prepareTabs(user: Starter, categoryId: number): void {
  if (mustConfirmEmail(user)) return;
  // The first number written for a country takes long: its rules are read.
  (0).toLocaleString();
  void prepareRoot(tabsRoot(categoryId), readCategoriesAhead);
}

export function resetToSplash(): void {
  setRoot({ screen: screen('nuvra.splashScreen', {}, { options: bare }) });
}

/** Leads to a root behind the splash screen, whose cover lies over the app until then. */
function uncover(root: RootLayout): void {
  setRoot(root, () => {
    splashCover.set(undefined);
    preloadLanguages();
  });
}

export function showWelcome(): void {
  uncover({ stack: { screens: [screen('nuvra.auth.screens.welcome', {}, { options: bare })] } });
}

function showConfirmEmail(): void {
  uncover({
    screen: screen(
      'nuvra.auth.onboarding.confirmEmail',
      { shouldResend: true },
      { options: { ...bare, animation: 'none' } },
    ),
  });
}

/** Opens the signed-in root of a category. An unconfirmed user has none, so nothing changes. */
export function changeTabs(user: Starter, { categoryId }: StartOptions = { categoryId: 1 }): void {
  if (mustConfirmEmail(user)) return;
  uncover({ drawer: tabsRoot(categoryId) });
}

/** Where every sign-in and every start leads: the tabs, or the email's confirmation before them. */
export function startApp(
  user: Starter,
  options: StartOptions = { splashScreen: false, componentId: '', categoryId: 1 },
): void {
  if (mustConfirmEmail(user)) showConfirmEmail();
  else if (options.splashScreen) resetToSplash();
  else changeTabs(user, options);
}
