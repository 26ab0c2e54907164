import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const authSection: SectionRecord = {
  name: 'auth',
  screens: {
    Login: { path: 'nuvra.auth.login', load: placeholder('Login') },
    PrivacyPolicyOverlay: {
      path: 'nuvra.auth.onboarding.privacyPolicy',
      load: placeholder('Privacy Policy'),
    },
    RequestResetPassword: {
      path: 'nuvra.packs.screens.RequestResetPassword',
      load: placeholder('Request Reset Password'),
    },
    ResetPassword: { path: 'nuvra.packs.screens.ResetPassword', load: placeholder('Reset Password') },
    SplashScreen: { path: 'nuvra.splashScreen', load: () => import('./SplashScreen') },
    TermsConditionsOverlay: {
      path: 'nuvra.auth.onboarding.termsAndConditions',
      load: placeholder('Terms Conditions'),
    },
    TwitchWebView: { path: 'nuvra.screens.Auth.TwitchWebView', load: placeholder('Twitch Web View') },
    ZuqWebView: { path: 'nuvra.screens.Auth.ZuqWebView', load: placeholder('Zuq Web View') },
    Update: { path: 'nuvra.auth.screens.update', load: placeholder('Updating') },
    Welcome: { path: 'nuvra.auth.screens.welcome', load: () => import('./Welcome') },
    TwoFactorLogin: { path: 'nuvra.auth.TwoFactorLogin', load: placeholder('Two Factor Login') },
    OnboardingSignup: { path: 'nuvra.auth.onboarding.onboardingSignup', load: placeholder('Signup') },
    OnboardingPassword: { path: 'nuvra.auth.onboarding.onboardingPassword', load: placeholder('Password') },
    OnboardingConfirmEmail: {
      path: 'nuvra.auth.onboarding.confirmEmail',
      load: placeholder('Confirm Email', { isRoot: true }),
    },
    OnboardingCategory: {
      path: 'nuvra.screens.auth.onboarding.OnboardingCategory',
      load: placeholder('Category'),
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
