/*
 * Describes the nav section to the app's registry: which screens and top bar buttons it has, how
 * their code is loaded and which reducers hold their state. Components are imported inside `load`,
 * so their modules aren't fetched until it is called. The slices are imported at the top instead,
 * so their reducers are available before a screen's own code. `preload` fetches data that isn't
 * tied to opening one screen.
 */
import type { SectionRecord } from '@/core/registry/types';
import { alertsDrawerSlice, updateSeenAlerts } from './AlertsDrawer/slice';
import { changePasswordSlice } from './ChangePassword/slice';
import { leftDrawerSlice } from './LeftDrawer/slice';
import { redeemCardSlice } from './RedeemCard/slice';
import { fetchFollowing, searchSlice } from './Search/slice';
import { transactionsSlice } from './Transactions/slice';
import { twoFactorSlice } from './TwoFactorAuthentication/slice';

/**
 * The keys under `screens` also name the state: the two-factor slice reads
 * `screens.nav.TwoFactorAuthentication`, so renaming such a key means changing its readers too.
 */
export const navSection: SectionRecord = {
  name: 'nav',
  screens: {
    AchievementsButton: {
      path: 'nuvra.nav.screens.AchievementsDrawerButton',
      // `load` has to produce a module with a `default` export. This component is a named export,
      // so it is wrapped in an object; modules with their own default export are passed on as they
      // are.
      load: async () => ({
        default: (await import('@/components/shell/topBar/AchievementsButton')).AchievementsButton,
      }),
    },
    AlertButton: {
      path: 'nuvra.nav.screens.AlertButton',
      load: async () => ({ default: (await import('@/components/shell/topBar/AlertButton')).AlertButton }),
    },
    AlertsDrawer: {
      path: 'nuvra.nav.screens.AlertsDrawer',
      load: () => import('./AlertsDrawer'),
      reducer: alertsDrawerSlice.reducer,
      // Marks alerts as seen through the drawer's own slice. No other screen in this section
      // reacts to its visibility.
      onScreenVisibility: (dispatch) => dispatch(updateSeenAlerts()),
    },
    Category: { path: 'nuvra.nav.screens.Category', load: () => import('./CategorySwitch') },
    CategorySwitch: {
      path: 'nuvra.nav.screens.AppSubHeader',
      // Mind the names: this key loads `AppSubHeader`, while the module called `CategorySwitch`
      // belongs to the `Category` key above.
      load: async () => ({ default: (await import('@/components/shell/topBar/AppSubHeader')).AppSubHeader }),
    },
    ChangePassword: {
      path: 'nuvra.nav.screens.ChangePassword',
      load: () => import('./ChangePassword'),
      reducer: changePasswordSlice.reducer,
    },
    ConfirmDeleteAccountRequest: {
      path: 'nuvra.screens.nav.ConfirmDeleteAccountRequest',
      // The `path` of this screen starts with 'nuvra.screens.nav', not 'nuvra.nav.screens', and
      // `SupportWebView` differs as well. A path therefore can't be worked out from the key.
      load: () => import('./ConfirmDeleteAccountRequest'),
    },
    CraftingButton: {
      path: 'nuvra.nav.screens.CraftingButton',
      load: async () => ({
        default: (await import('@/components/shell/topBar/CraftingButton')).CraftingButton,
      }),
    },
    NuvraShopWebView: {
      path: 'nuvra.nav.screens.NuvraShopWebView',
      load: () => import('./NuvraShopWebView'),
    },
    Following: { path: 'nuvra.nav.screens.Following', load: () => import('./Following') },
    LeftDrawer: {
      path: 'nuvra.nav.screens.LeftDrawer',
      load: () => import('./LeftDrawer'),
      reducer: leftDrawerSlice.reducer,
    },
    MenuButton: {
      path: 'nuvra.nav.screens.MenuButton',
      load: async () => ({ default: (await import('@/components/shell/topBar/MenuButton')).MenuButton }),
    },
    Notifications: { path: 'nuvra.nav.screens.Notifications', load: () => import('./Notifications') },
    PhoneVerificationSuccess: {
      path: 'nuvra.nav.screens.PhoneVerificationSuccess',
      load: () => import('./PhoneVerificationSuccess'),
    },
    PrivacyPolicy: {
      path: 'nuvra.nav.screens.PrivacyPolicy',
      // `TermsAndConditions` below comes from the same module, and each entry picks its own export
      // from it.
      load: async () => ({ default: (await import('@/components/legal')).PrivacyPolicy }),
    },
    RedeemCard: {
      path: 'nuvra.nav.screens.RedeemCard',
      load: () => import('./RedeemCard'),
      reducer: redeemCardSlice.reducer,
    },
    ReferAFriend: { path: 'nuvra.nav.screens.ReferAFriend', load: () => import('./ReferAFriend') },
    ScanQRCode: { path: 'nuvra.nav.screens.ScanQRCode', load: () => import('./ScanQRCode') },
    Search: {
      path: 'nuvra.nav.screens.Search',
      load: () => import('./Search'),
      reducer: searchSlice.reducer,
    },
    SearchButton: {
      path: 'nuvra.nav.screens.UserSearchButton',
      // Key and component differ here too: `SearchButton` stands for `UserSearchButton`, and the
      // path uses the longer name.
      load: async () => ({
        default: (await import('@/components/shell/topBar/UserSearchButton')).UserSearchButton,
      }),
    },
    SelectLanguage: { path: 'nuvra.nav.screens.SelectLanguage', load: () => import('./SelectLanguage') },
    SelectSeason: { path: 'nuvra.nav.screens.SelectSeason', load: () => import('./SelectSeason') },
    SupportWebView: { path: 'nuvra.screens.Auth.SupportWebView', load: () => import('./SupportWebView') },
    TermsAndConditions: {
      path: 'nuvra.nav.screens.TermsAndConditions',
      load: async () => ({ default: (await import('@/components/legal')).TermsAndConditions }),
    },
    TradeButton: {
      path: 'nuvra.nav.screens.TradeButton',
      load: async () => ({ default: (await import('@/components/shell/topBar/TradeButton')).TradeButton }),
    },
    Transactions: {
      path: 'nuvra.nav.screens.Transactions',
      load: () => import('./Transactions'),
      reducer: transactionsSlice.reducer,
    },
    TwoFactorAuthentication: {
      path: 'nuvra.nav.screens.TwoFactorAuthentication',
      // The screen is loaded on demand, but its slice is already imported above, so a request that
      // outlives the screen can still update the state.
      load: () => import('./TwoFactorAuthentication'),
      reducer: twoFactorSlice.reducer,
    },
    TwoFactorAuthenticationSuccess: {
      path: 'nuvra.nav.screens.TwoFactorAuthenticationSuccess',
      load: () => import('./TwoFactorAuthenticationSuccess'),
    },
  },
  // Starts both fetches without waiting for either. Nothing is returned, so the caller can't tell
  // from this function when they have finished.
  preload: (dispatch) => {
    dispatch(fetchFollowing('following'));
    dispatch(fetchFollowing('followers'));
  },
};
