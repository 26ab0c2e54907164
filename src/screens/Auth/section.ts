import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { loginSlice } from './Login/slice';
import { twitchWebViewSlice, zuqWebViewSlice } from './OAuthWebView/providers';
import { categorySlice } from './OnboardingCategory/slice';
import { confirmEmailSlice } from './OnboardingConfirmEmail/slice';
import { passwordSlice } from './OnboardingPassword/slice';
import { signupSlice } from './OnboardingSignup/slice';
import { requestResetPasswordSlice } from './RequestResetPassword/slice';
import { resetPasswordSlice } from './ResetPassword/slice';
import { twoFactorLoginSlice } from './TwoFactorLogin/slice';
import { welcomeSlice } from './Welcome/slice';

export const authSection: SectionRecord = {
  name: 'auth',
  screens: {
    Login: {
      path: 'nuvra.auth.login',
      load: () => import('./Login'),
      reducer: loginSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(loginSlice.clearError()),
    },
    PrivacyPolicyOverlay: {
      path: 'nuvra.auth.onboarding.privacyPolicy',
      load: async () => ({
        default: (await import('@/components/legal/LegalOverlays')).PrivacyPolicyOverlay,
      }),
    },
    RequestResetPassword: {
      path: 'nuvra.packs.screens.RequestResetPassword',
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
      load: async () => ({
        default: (await import('@/components/legal/LegalOverlays')).TermsConditionsOverlay,
      }),
    },
    TwitchWebView: {
      path: 'nuvra.screens.Auth.TwitchWebView',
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
      load: () => import('./Welcome'),
      reducer: welcomeSlice.reducer,
    },
    TwoFactorLogin: {
      path: 'nuvra.auth.TwoFactorLogin',
      load: () => import('./TwoFactorLogin'),
      reducer: twoFactorLoginSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(twoFactorLoginSlice.clearError()),
    },
    OnboardingSignup: {
      path: 'nuvra.auth.onboarding.onboardingSignup',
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
      load: () => import('./OnboardingConfirmEmail'),
      reducer: confirmEmailSlice.reducer,
    },
    OnboardingCategory: {
      path: 'nuvra.screens.auth.onboarding.OnboardingCategory',
      load: () => import('./OnboardingCategory'),
      reducer: categorySlice.reducer,
    },
    CsgoOpenPack: { path: 'nuvra.auth.onboarding.csgo.CsgoOpenPack', load: placeholder('Open Pack') },
    CsgoPackAnimation: {
      path: 'nuvra.auth.onboarding.csgo.CsgoPackAnimation',
      load: placeholder('Pack Animation'),
    },
    CsgoPackContent: {
      path: 'nuvra.auth.onboarding.csgo.CsgoPackContent',
      load: placeholder('Pack Content'),
    },
    CsgoSummary: { path: 'nuvra.auth.onboarding.csgo.CsgoSummary', load: placeholder('Summary') },
    CsgoRoster: { path: 'nuvra.auth.onboarding.csgo.CsgoRoster', load: placeholder('Roster') },
    CsgoBattleMatchup: {
      path: 'nuvra.auth.onboarding.csgo.CsgoBattleMatchup',
      load: placeholder('Battle Matchup'),
    },
    CsgoWatchGame: { path: 'nuvra.auth.onboarding.csgo.CsgoWatchGame', load: placeholder('Watch Game') },
    CsgoMatchResults: {
      path: 'nuvra.auth.onboarding.csgo.CsgoMatchResults',
      load: placeholder('Match Results'),
    },
    StreamersOpenPack: {
      path: 'nuvra.auth.onboarding.streamers.StreamersOpenPack',
      load: placeholder('Open Pack'),
    },
    StreamersPackAnimation: {
      path: 'nuvra.auth.onboarding.streamers.StreamersPackAnimation',
      load: placeholder('Pack Animation'),
    },
    StreamersPackContent: {
      path: 'nuvra.auth.onboarding.streamers.StreamersPackContent',
      load: placeholder('Pack Content'),
    },
    StreamersAnotherPack: {
      path: 'nuvra.auth.onboarding.streamers.StreamersAnotherPack',
      load: placeholder('Another Pack'),
    },
    StreamersTrading: {
      path: 'nuvra.auth.onboarding.streamers.StreamersTrading',
      load: placeholder('Trading'),
    },
    StreamersTradingAccept: {
      path: 'nuvra.auth.onboarding.streamers.StreamersTradingAccept',
      load: placeholder('Trading Accept'),
    },
    StreamersCollectionProgress: {
      path: 'nuvra.auth.onboarding.streamers.StreamersCollectionProgress',
      load: placeholder('Collection Progress'),
    },
    StreamersMarketplace: {
      path: 'nuvra.auth.onboarding.streamers.StreamersMarketplace',
      load: placeholder('Marketplace'),
    },
    StreamersSuccess: { path: 'nuvra.auth.onboarding.success', load: placeholder('Success') },
    TierOneOpenPack: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneOpenPack',
      load: placeholder('Open Pack'),
    },
    TierOnePackAnimation: {
      path: 'nuvra.auth.onboarding.tierOne.TierOnePackAnimation',
      load: placeholder('Pack Animation'),
    },
    TierOnePackContent: {
      path: 'nuvra.auth.onboarding.tierOne.TierOnePackContent',
      load: placeholder('Pack Content'),
    },
    TierOneAnotherPack: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneAnotherPack',
      load: placeholder('Another Pack'),
    },
    TierOneTrading: { path: 'nuvra.auth.onboarding.tierOne.TierOneTrading', load: placeholder('Trading') },
    TierOneTradingAccept: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneTradingAccept',
      load: placeholder('Trading Accept'),
    },
    TierOneCollectionProgress: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneCollectionProgress',
      load: placeholder('Collection Progress'),
    },
    TierOneMarketplace: {
      path: 'nuvra.auth.onboarding.tierOne.TierOneMarketplace',
      load: placeholder('Marketplace'),
    },
    TierOneSuccess: { path: 'nuvra.auth.onboarding.tierOne.success', load: placeholder('Success') },
  },
};
