/*
 * Describes the screens of the auth section for the app's registry: the id each one is opened by,
 * how its component is loaded and, where it has state, its reducer. Components come in through
 * dynamic imports when `load` runs, but the slices are imported at the top, so their reducers are
 * at hand before any screen has been loaded. A reducer's state is found under the section's name
 * and the screen's key, such as `screens.auth.Login`. The streamers and tier one tutorials share
 * the modules in `./Tutorial/steps`, and `withScript` is told which of the two is running.
 */
import type { SectionRecord } from '@/core/registry/types';
import { loginSlice } from './Login/slice';
import { twitchWebViewSlice, zuqWebViewSlice } from './OAuthWebView/providers';
import { categorySlice, fetchCategories } from './OnboardingCategory/slice';
import { confirmEmailSlice } from './OnboardingConfirmEmail/slice';
import { passwordSlice } from './OnboardingPassword/slice';
import { signupSlice } from './OnboardingSignup/slice';
import { requestResetPasswordSlice } from './RequestResetPassword/slice';
import { resetPasswordSlice } from './ResetPassword/slice';
import { withScript } from './Tutorial/withScript';
import { twoFactorLoginSlice } from './TwoFactorLogin/slice';
import { welcomeSlice } from './Welcome/slice';

/**
 * Renaming a key here moves that screen's state, and code that reads it by the old key breaks. The
 * `path` is separate: navigation uses it, as in `setRoot`, and it can't be worked out from the
 * key, since the prefixes differ from screen to screen.
 */
export const authSection: SectionRecord = {
  name: 'auth',
  screens: {
    Login: {
      path: 'nuvra.auth.login',
      // The import sits inside a function, so the module isn't loaded when this record is created.
      load: () => import('./Login'),
      reducer: loginSlice.reducer,
      // The message lives in the store and outlasts the screen. Without this, the error of an
      // earlier attempt would still be there when the user comes back.
      onScreenVisibility: (dispatch) => dispatch(loginSlice.clearError()),
    },
    PrivacyPolicyOverlay: {
      path: 'nuvra.auth.onboarding.privacyPolicy',
      // `load` has to give a module with a default export, as the plain imports here do. The
      // overlay is a named export, so it is wrapped in an object that has one.
      load: async () => ({
        default: (await import('@/components/legal')).PrivacyPolicyOverlay,
      }),
    },
    RequestResetPassword: {
      path: 'nuvra.packs.screens.RequestResetPassword',
      // Asking for a reset and setting the new password are two screens with two slices, so the
      // loading and error state of one doesn't show up in the other.
      load: () => import('./RequestResetPassword'),
      reducer: requestResetPasswordSlice.reducer,
    },
    ResetPassword: {
      path: 'nuvra.packs.screens.ResetPassword',
      load: () => import('./ResetPassword'),
      reducer: resetPasswordSlice.reducer,
    },
    SplashScreen: { path: 'nuvra.splashScreen', load: () => import('./SplashScreen') },
    TermsConditionsOverlay: {
      path: 'nuvra.auth.onboarding.termsAndConditions',
      // Comes from the same module as the privacy policy; whichever overlay is opened second finds
      // it already loaded.
      load: async () => ({
        default: (await import('@/components/legal')).TermsConditionsOverlay,
      }),
    },
    TwitchWebView: {
      path: 'nuvra.screens.Auth.TwitchWebView',
      // The two web views get their slices from one module, but register a reducer each, so a
      // Twitch sign-in and a Zuq sign-in don't share state.
      load: () => import('./OAuthWebView/TwitchWebView'),
      reducer: twitchWebViewSlice.reducer,
    },
    ZuqWebView: {
      path: 'nuvra.screens.Auth.ZuqWebView',
      load: () => import('./OAuthWebView/ZuqWebView'),
      reducer: zuqWebViewSlice.reducer,
    },
    Update: { path: 'nuvra.auth.screens.update', load: () => import('./Update') },
    Welcome: {
      path: 'nuvra.auth.screens.welcome',
      // This slice also serves code outside the screen: `shared.ts` passes on its `fetchSettings`
      // and `getOAuthUrl`.
      load: () => import('./Welcome'),
      reducer: welcomeSlice.reducer,
    },
    TwoFactorLogin: {
      path: 'nuvra.auth.TwoFactorLogin',
      load: () => import('./TwoFactorLogin'),
      reducer: twoFactorLoginSlice.reducer,
      // Same reason as for `Login`: a rejected code shouldn't greet the user on the next visit.
      onScreenVisibility: (dispatch) => dispatch(twoFactorLoginSlice.clearError()),
    },
    OnboardingSignup: {
      path: 'nuvra.auth.onboarding.onboardingSignup',
      // The sign-up is split over several screens, and the form, password, email and category
      // steps each have a slice of their own. No single reducer holds the whole sign-up.
      load: () => import('./OnboardingSignup'),
      reducer: signupSlice.reducer,
    },
    OnboardingPassword: {
      path: 'nuvra.auth.onboarding.onboardingPassword',
      load: () => import('./OnboardingPassword'),
      reducer: passwordSlice.reducer,
    },
    OnboardingConfirmEmail: {
      path: 'nuvra.auth.onboarding.confirmEmail',
      // Users can land here without signing up just before: a login with an unverified email
      // address opens this path as the root.
      load: () => import('./OnboardingConfirmEmail'),
      reducer: confirmEmailSlice.reducer,
    },
    OnboardingCategory: {
      path: 'nuvra.screens.auth.onboarding.OnboardingCategory',
      load: () => import('./OnboardingCategory'),
      reducer: categorySlice.reducer,
      // Load the categories whenever the screen is shown: signing in as another user clears them.
      onScreenVisibility: (dispatch) => dispatch(fetchCategories()),
    },
    CsgoOpenPack: {
      path: 'nuvra.auth.onboarding.csgo.CsgoOpenPack',
      // The Csgo tutorial has modules of its own in `./Tutorial/game` and needs no script. The
      // other two pair a script name with a shared step, so `StreamersOpenPack` and
      // `TierOneOpenPack` both load `steps/OpenPack`. A change to a shared step affects both.
      load: () => import('./Tutorial/game/OpenPack'),
    },
    CsgoPackAnimation: {
      path: 'nuvra.auth.onboarding.csgo.CsgoPackAnimation',
      load: () => import('./Tutorial/game/PackAnimation'),
    },
    CsgoPackContent: {
      path: 'nuvra.auth.onboarding.csgo.CsgoPackContent',
      load: () => import('./Tutorial/game/PackContent'),
    },
    CsgoSummary: {
      path: 'nuvra.auth.onboarding.csgo.CsgoSummary',
      load: () => import('./Tutorial/game/Summary'),
    },
    CsgoRoster: {
      path: 'nuvra.auth.onboarding.csgo.CsgoRoster',
      load: () => import('./Tutorial/game/Roster'),
    },
    CsgoBattleMatchup: {
      path: 'nuvra.auth.onboarding.csgo.CsgoBattleMatchup',
      load: () => import('./Tutorial/game/BattleMatchup'),
    },
    CsgoWatchGame: {
      path: 'nuvra.auth.onboarding.csgo.CsgoWatchGame',
      load: () => import('./Tutorial/game/WatchGame'),
    },
    CsgoMatchResults: {
      path: 'nuvra.auth.onboarding.csgo.CsgoMatchResults',
      load: () => import('./Tutorial/game/MatchResults'),
    },
    StreamersOpenPack: {
      path: 'nuvra.auth.onboarding.streamers.StreamersOpenPack',
      load: withScript('streamers', () => import('./Tutorial/steps/OpenPack')),
    },
    StreamersPackAnimation: {
      path: 'nuvra.auth.onboarding.streamers.StreamersPackAnimation',
      load: withScript('streamers', () => import('./Tutorial/steps/PackAnimation')),
    },
    StreamersPackContent: {
      path: 'nuvra.auth.onboarding.streamers.StreamersPackContent',
      load: withScript('streamers', () => import('./Tutorial/steps/PackContent')),
    },
    StreamersAnotherPack: {
      path: 'nuvra.auth.onboarding.streamers.StreamersAnotherPack',
      load: withScript('streamers', () => import('./Tutorial/steps/AnotherPack')),
    },
    StreamersTrading: {
      path: 'nuvra.auth.onboarding.streamers.StreamersTrading',
      load: withScript('streamers', () => import('./Tutorial/steps/Trading')),
    },
    StreamersTradingAccept: {
      path: 'nuvra.auth.onboarding.streamers.StreamersTradingAccept',
      load: withScript('streamers', () => import('./Tutorial/steps/TradingAccept')),
    },
    StreamersCollectionProgress: {
      path: 'nuvra.auth.onboarding.streamers.StreamersCollectionProgress',
      load: withScript('streamers', () => import('./Tutorial/steps/CollectionProgress')),
    },
    StreamersMarketplace: {
      path: 'nuvra.auth.onboarding.streamers.StreamersMarketplace',
      load: withScript('streamers', () => import('./Tutorial/steps/Marketplace')),
    },
    StreamersSuccess: {
      path: 'nuvra.auth.onboarding.success',
      load: withScript('streamers', () => import('./Tutorial/steps/Success')),
    },
    TierOneOpenPack: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneOpenPack',
      load: withScript('tierOne', () => import('./Tutorial/steps/OpenPack')),
    },
    TierOnePackAnimation: {
      path: 'nuvra.auth.onboarding.tierOne.TierOnePackAnimation',
      load: withScript('tierOne', () => import('./Tutorial/steps/PackAnimation')),
    },
    TierOnePackContent: {
      path: 'nuvra.auth.onboarding.tierOne.TierOnePackContent',
      load: withScript('tierOne', () => import('./Tutorial/steps/PackContent')),
    },
    TierOneAnotherPack: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneAnotherPack',
      load: withScript('tierOne', () => import('./Tutorial/steps/AnotherPack')),
    },
    TierOneTrading: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneTrading',
      load: withScript('tierOne', () => import('./Tutorial/steps/Trading')),
    },
    TierOneTradingAccept: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneTradingAccept',
      load: withScript('tierOne', () => import('./Tutorial/steps/TradingAccept')),
    },
    TierOneCollectionProgress: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneCollectionProgress',
      load: withScript('tierOne', () => import('./Tutorial/steps/CollectionProgress')),
    },
    TierOneMarketplace: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneMarketplace',
      load: withScript('tierOne', () => import('./Tutorial/steps/Marketplace')),
    },
    // Replaces `StreamersSuccess`, which has the same id: the streamers tutorial ends with this screen too.
    TierOneSuccess: {
      path: 'nuvra.auth.onboarding.success',
      load: withScript('tierOne', () => import('./Tutorial/steps/Success')),
    },
  },
};
