import type { ImageRequireSource } from 'react-native';
import type { User } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushAtOnce, pushBare } from '@/navigation/open';
import type { ScreenLayout, ScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';

export type NewUser = User & { email?: string; twitch?: { username: string; avatar?: string } };

interface WebViewProps {
  url: string;
  /** Set this if the screen is opened as a modal, so that it closes the modal when it is done. */
  modal?: boolean;
}

export interface TutorialUser {
  username?: string;
  emailVerified?: boolean;
}

export interface OnboardingCard {
  image: ImageRequireSource;
  title: string;
  isNew: boolean;
}

/** The tutorials that use the same screens, with different texts and cards. */
export type TutorialFlow = 'streamers' | 'tierOne';

export type PackFlow = TutorialFlow | 'game';

export interface TutorialDeck {
  cards: OnboardingCard[];
  /** Called once the user has seen all cards. */
  onFinishHandler: () => void;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.splashScreen': Record<never, never>;
    'nuvra.auth.screens.update': {
      /** Called shortly after the screen has appeared, to install the update. */
      updateAction?: () => void;
    };
    'nuvra.auth.screens.welcome': Record<never, never>;
    'nuvra.auth.login': Record<never, never>;
    'nuvra.auth.TwoFactorLogin': { email: string; password: string };
    /** `loginComponentId`: the sign-in screen, to which the user returns with the new password. */
    'nuvra.packs.screens.RequestResetPassword': { email?: string; loginComponentId: string };
    'nuvra.packs.screens.ResetPassword': { email: string; loginComponentId: string };
    /** By default, signs the user in. Set a flag to let the user sign up or link an account instead. */
    'nuvra.screens.Auth.TwitchWebView': WebViewProps & {
      /** The `state` that the service sent with the URL. The app sends it back with the sign-in code. */
      state?: string;
      isTwitchSignup?: boolean;
      isLinkTwitch?: boolean;
    };
    'nuvra.screens.Auth.ZuqWebView': WebViewProps & {
      state?: string;
      isZuqSignup?: boolean;
      isLinkZuq?: boolean;
    };
    'nuvra.auth.onboarding.privacyPolicy': { buttonLabel?: string };
    'nuvra.auth.onboarding.termsAndConditions': Record<never, never>;

    /** Without a flag, the user signs up by email. */
    'nuvra.auth.onboarding.onboardingSignup': {
      /** The account was created through Twitch or Zuq; the form asks for what is still missing. */
      isOauthSignup?: boolean;
      /** The account was created through Apple; the form asks for what is still missing. */
      isAppleSignup?: boolean;
      /** Fills in the form with what is already known about the user. */
      user?: NewUser;
      /** For sign-up by email: the component id that "Return to home" passes to `popToRoot`. */
      homeId?: string;
    };
    'nuvra.auth.onboarding.onboardingPassword': {
      username: string;
      email?: string;
      referral?: string;
      homeId?: string;
      isOauthSignup?: boolean;
    };
    'nuvra.auth.onboarding.confirmEmail': {
      /** Requests a new code when the screen opens. */
      shouldResend?: boolean;
    };
    'nuvra.screens.auth.onboarding.OnboardingCategory': {
      /** Called once the user has chosen a category, with the component id of this screen. */
      onSelectCategory?: (componentId: string) => void;
    };

    'nuvra.auth.onboarding.csgo.CsgoOpenPack': TutorialUser;
    'nuvra.auth.onboarding.csgo.CsgoPackAnimation': TutorialDeck;
    'nuvra.auth.onboarding.csgo.CsgoPackContent': TutorialDeck;
    'nuvra.auth.onboarding.csgo.CsgoSummary': TutorialUser;
    'nuvra.auth.onboarding.csgo.CsgoRoster': TutorialUser;
    'nuvra.auth.onboarding.csgo.CsgoBattleMatchup': TutorialUser;
    'nuvra.auth.onboarding.csgo.CsgoWatchGame': TutorialUser;
    'nuvra.auth.onboarding.csgo.CsgoMatchResults': TutorialUser;

    'nuvra.auth.onboarding.streamers.StreamersOpenPack': TutorialUser;
    'nuvra.auth.onboarding.streamers.StreamersPackAnimation': TutorialDeck;
    'nuvra.auth.onboarding.streamers.StreamersPackContent': TutorialDeck;
    'nuvra.auth.onboarding.streamers.StreamersAnotherPack': Record<never, never>;
    'nuvra.auth.onboarding.streamers.StreamersTrading': Record<never, never>;
    'nuvra.auth.onboarding.streamers.StreamersTradingAccept': Record<never, never>;
    'nuvra.auth.onboarding.streamers.StreamersCollectionProgress': Record<never, never>;
    'nuvra.auth.onboarding.streamers.StreamersMarketplace': Record<never, never>;
    'nuvra.auth.onboarding.success': Record<never, never>;

    'nuvra.auth.onboarding.tierOne.TierOneOpenPack': TutorialUser;
    'nuvra.auth.onboarding.tierOne.TierOnePackAnimation': TutorialDeck;
    'nuvra.auth.onboarding.tierOne.TierOnePackContent': TutorialDeck;
    'nuvra.auth.onboarding.tierOne.TierOneAnotherPack': Record<never, never>;
    'nuvra.auth.onboarding.tierOne.TierOneTrading': Record<never, never>;
    'nuvra.auth.onboarding.tierOne.TierOneTradingAccept': Record<never, never>;
    'nuvra.auth.onboarding.tierOne.TierOneCollectionProgress': Record<never, never>;
    'nuvra.auth.onboarding.tierOne.TierOneMarketplace': Record<never, never>;
  }
}

export function openLogin(componentId: string): void {
  pushBare(componentId, screen('nuvra.auth.login', {}, { options: { topBar: { drawBehind: false } } }));
}

export function openTwoFactorLogin(email: string, password: string): void {
  const options = { topBar: { background: colors.lightPurple } };
  openModal(screen('nuvra.auth.TwoFactorLogin', { email, password }, { options }), {
    title: 'Two-Factor Authentication',
    closeButtonId: 'closeTwoFactor',
    presentation: 'fullScreen',
  });
}

export function openRequestResetPassword(componentId: string, email: string): void {
  const props = { email, loginComponentId: componentId };
  pushBare(componentId, screen('nuvra.packs.screens.RequestResetPassword', props));
}

export function openResetPassword(email: string, loginComponentId: string): void {
  openBareModal(screen('nuvra.packs.screens.ResetPassword', { email, loginComponentId }));
}

/** Opens a provider's page, unless the user has left the screen while its URL was loading. */
function pushWebView(componentId: string, webView: ScreenLayout, title: string): void {
  const options = { topBar: { visible: true, title, drawBehind: true } };
  push(componentId, { ...webView, options }, { ifOnTop: true });
}

export function openTwitchLogin(componentId: string, page: { url: string; state: string }): void {
  const title = t('button_loginWithTwitch', 'Login with Twitch');
  pushWebView(componentId, screen('nuvra.screens.Auth.TwitchWebView', page), title);
}

export function openZuqLogin(componentId: string, page: { url: string; state: string }): void {
  const title = t('button_loginWithZuq', 'Login with Zuq ID');
  pushWebView(componentId, screen('nuvra.screens.Auth.ZuqWebView', page), title);
}

export function openZuqSignup(componentId: string, url: string): void {
  const title = t('screenTitle_signupWithZuq', 'Signup with Zuq ID');
  pushWebView(componentId, screen('nuvra.screens.Auth.ZuqWebView', { url, isZuqSignup: true }), title);
}

export function openLinkZuq(url: string): void {
  openModal(screen('nuvra.screens.Auth.ZuqWebView', { url, isLinkZuq: true, modal: true }), {
    title: t('screenTitle_linkZuqId', 'Link Zuq ID'),
  });
}

export function openOnboardingCategory(
  componentId: string,
  onSelectCategory: (componentId: string) => void,
): void {
  pushAtOnce(componentId, screen('nuvra.screens.auth.onboarding.OnboardingCategory', { onSelectCategory }));
}

export function openSignup(
  componentId: string,
  props: ScreenProps['nuvra.auth.onboarding.onboardingSignup'],
): void {
  pushBare(componentId, screen('nuvra.auth.onboarding.onboardingSignup', props));
}

export function openOnboardingPassword(
  componentId: string,
  props: ScreenProps['nuvra.auth.onboarding.onboardingPassword'],
): void {
  pushAtOnce(componentId, screen('nuvra.auth.onboarding.onboardingPassword', props));
}

export function openConfirmEmail(componentId: string): void {
  pushAtOnce(componentId, screen('nuvra.auth.onboarding.confirmEmail'));
}

const ONE_WAY = { options: { canGoBack: false } };

export function openTutorial(componentId: string, categoryId: number, user: TutorialUser): void {
  const first =
    categoryId === 1
      ? screen('nuvra.auth.onboarding.csgo.CsgoOpenPack', user, ONE_WAY)
      : screen('nuvra.auth.onboarding.streamers.StreamersOpenPack', user, ONE_WAY);
  pushAtOnce(componentId, first);
}

const STEPS = {
  streamers: 'nuvra.auth.onboarding.streamers.Streamers',
  tierOne: 'nuvra.auth.onboarding.tierOne.TierOne',
  game: 'nuvra.auth.onboarding.csgo.Csgo',
} as const;

type TutorialStep = 'AnotherPack' | 'Trading' | 'TradingAccept' | 'CollectionProgress' | 'Marketplace';

export function openTutorialStep(componentId: string, flow: TutorialFlow, step: TutorialStep): void {
  pushAtOnce(componentId, screen(`${STEPS[flow]}${step}` as const, {}, ONE_WAY));
}

type GameStep = 'Summary' | 'Roster' | 'BattleMatchup' | 'WatchGame' | 'MatchResults';

export function openGameStep(componentId: string, step: GameStep, user: TutorialUser): void {
  pushAtOnce(componentId, screen(`${STEPS.game}${step}` as const, user, ONE_WAY));
}

export function openTutorialPack(flow: PackFlow, deck: TutorialDeck): void {
  openOverlay(screen(`${STEPS[flow]}PackAnimation` as const, deck));
}

export function revealTutorialPack(flow: PackFlow, deck: TutorialDeck): void {
  openOverlay(screen(`${STEPS[flow]}PackContent` as const, deck));
}

/** The last step of the `streamers` and `tierOne` tutorials. */
export function openTutorialSuccess(componentId: string): void {
  pushAtOnce(componentId, screen('nuvra.auth.onboarding.success', {}, ONE_WAY));
}

export function openPrivacyPolicy(buttonLabel?: string): void {
  openOverlay(screen('nuvra.auth.onboarding.privacyPolicy', { buttonLabel }));
}

export function openTermsAndConditions(): void {
  openOverlay(screen('nuvra.auth.onboarding.termsAndConditions'));
}
