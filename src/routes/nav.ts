/*
 * Declares the props of the screens around the app's menus, account and search, and gives the rest
 * of the app functions that open many of them. An opener builds a layout with `screen` and hands
 * it to a helper that shows it as a modal or an overlay, or pushes it onto a screen that is
 * already open. The screen names tie the two halves together: a name used in an opener is a key of
 * `ScreenProps`, which gives the type of its props. The functions return nothing and keep no
 * state, so a result can only come back through a callback in the props.
 */
import { dismissAllModals, screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import type { ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { HOME_ROOT } from './home';

/**
 * Serves both ways to the card screen. `openRedeemCard` sets `code` alone, while `pushRedeemCard`
 * hands over whatever the scanner gives it, so the screen must also work without
 * `reactivateScanner`.
 */
export interface RedeemCardProps {
  /** The part of the QR code after `nuvra://qr/`. */
  code?: string;
  /** Shows the card without redeeming it. For staff only. */
  isPreview?: boolean;
  /** Called when the user returns to the scanner, so that it can read the next code. */
  reactivateScanner?: () => void;
}

/**
 * This file has imports, so the block adds to the existing `ScreenProps` interface instead of
 * declaring a new module. Other route files add their own keys in the same way, and TypeScript
 * rejects a key that is declared twice with different types. `Record<never, never>` marks a screen
 * that declares no props.
 */
declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.nav.screens.AchievementsDrawerButton': Record<never, never>;
    'nuvra.nav.screens.AlertButton': Record<never, never>;
    'nuvra.nav.screens.AlertsDrawer': Record<never, never>;
    'nuvra.nav.screens.Category': Record<never, never>;
    'nuvra.nav.screens.AppSubHeader': Record<never, never>;
    'nuvra.nav.screens.ChangePassword': Record<never, never>;
    'nuvra.screens.nav.ConfirmDeleteAccountRequest': Record<never, never>;
    'nuvra.nav.screens.CraftingButton': Record<never, never>;
    'nuvra.nav.screens.NuvraShopWebView': Record<never, never>;
    'nuvra.nav.screens.Following': Record<never, never>;
    'nuvra.nav.screens.LeftDrawer': Record<never, never>;
    'nuvra.nav.screens.MenuButton': Record<never, never>;
    'nuvra.nav.screens.Notifications': Record<never, never>;
    'nuvra.nav.screens.PhoneVerificationSuccess': Record<never, never>;
    'nuvra.nav.screens.PrivacyPolicy': Record<never, never>;
    'nuvra.nav.screens.RedeemCard': RedeemCardProps;
    'nuvra.nav.screens.ReferAFriend': {
      /** Must load the user's referrals into the side menu's state, where the screen reads them. */
      getReferralsUser: () => void;
    };
    'nuvra.nav.screens.ScanQRCode': Record<never, never>;
    /** Selecting a user opens their profile, unless `directToTrade` or `directToChallenge` is set. */
    'nuvra.nav.screens.Search': {
      /** Fills in the search field and starts the search. */
      initialQuery?: string;
      /**
       * No function here sets this flag or `directToChallenge` by itself. They get to the screen
       * only inside `passProps`, so `openUserSearch`, which takes just a query, can't carry them.
       */
      directToTrade?: boolean;
      directToChallenge?: boolean;
    };
    'nuvra.nav.screens.UserSearchButton': Record<never, never>;
    'nuvra.nav.screens.SelectLanguage': { handleClose: () => void };
    'nuvra.nav.screens.SelectSeason': {
      /** The selected season; by default, the app's. */
      seasonId?: string;
      /** Called with the season that the user chooses. By default, it becomes the app's season. */
      setSeason?: (season: string) => void;
    };
    'nuvra.screens.Auth.SupportWebView': Record<never, never>;
    'nuvra.nav.screens.TermsAndConditions': Record<never, never>;
    'nuvra.nav.screens.TradeButton': Record<never, never>;
    'nuvra.nav.screens.Transactions': Record<never, never>;
    'nuvra.nav.screens.TwoFactorAuthentication': Record<never, never>;
    'nuvra.nav.screens.TwoFactorAuthenticationSuccess': Record<never, never>;
  }
}

type SearchProps = ScreenProps['nuvra.nav.screens.Search'];

export interface SearchOptions {
  passProps?: SearchProps;
  titleText?: string;
  /**
   * Matters only to `openSearch`, which pushes onto this screen. A modal has no parent to be
   * pushed onto.
   */
  parentComponentId?: string;
}

/**
 * The default `{}` allows a call without arguments, which pushes the search onto `HOME_ROOT`. The
 * defaults replace only undefined values.
 */
export function openSearch({
  passProps,
  titleText = 'User Search',
  parentComponentId = HOME_ROOT,
}: SearchOptions = {}): void {
  pushTitled(parentComponentId, screen('nuvra.nav.screens.Search', passProps), titleText);
}

/**
 * Default parameters are evaluated at each call, so `t` looks up the title when the modal opens
 * and not when the module loads.
 */
export function openSearchModal(
  passProps: SearchProps = {},
  title = t('screenTitle_userSearch', 'User Search'),
): void {
  openModal(screen('nuvra.nav.screens.Search', passProps), { title, presentation: 'fullScreen' });
}

export function openPVPSearch({ passProps, titleText = 'User Search' }: SearchOptions = {}): void {
  // If the caller gave no `passProps`, undefined goes on from here, and `openSearchModal` replaces
  // it with its own default of `{}`.
  openSearchModal(passProps, titleText);
}

/** Opens the user search for a link, which may contain the name to search for. */
export function openUserSearch(initialQuery?: string): void {
  // Unlike `openSearchModal`, this sets no `presentation`, so the default of `openModal` applies.
  openModal(screen('nuvra.nav.screens.Search', { initialQuery }), {
    title: t('screenTitle_userSearch', 'User Search'),
  });
}

/** Opens the screen for a link with a physical card's code. */
export function openRedeemCard(code?: string): void {
  // There is no scanner to return to when the user comes from a link, so `reactivateScanner` stays
  // unset.
  openBareModal(screen('nuvra.nav.screens.RedeemCard', { code }, { options: { canGoBack: false } }));
}

/** `componentId`: the scanner. */
export function pushRedeemCard(componentId: string, props: RedeemCardProps): void {
  // Pushed instead of opened as a modal, so that the card lies on top of the scanner in the same
  // stack and the user can return to it.
  pushBare(componentId, screen('nuvra.nav.screens.RedeemCard', props, { options: { canGoBack: false } }));
}

export function showScanQR(): void {
  // The two settings work together: the content extends behind the bar, and the transparent
  // background lets it show through.
  const topBar = { drawBehind: true, background: 'transparent' };
  openModal(screen('nuvra.nav.screens.ScanQRCode', {}, { options: { topBar } }), {
    closeButtonId: 'scanQRModal',
    presentation: 'fullScreen',
  });
}

export function showAlerts(): void {
  openModal(screen('nuvra.nav.screens.AlertsDrawer'), {
    title: t('screenTitle_alerts', 'Alerts'),
    presentation: 'fullScreen',
  });
}

export function showFollowing(): void {
  // `openModal` uses `closeButtonId` as the ID of a button on the right of the top bar; the pack
  // test checks this with `viewPackModal`.
  openModal(screen('nuvra.nav.screens.Following'), {
    title: t('screenTitle_following', 'Following'),
    closeButtonId: 'closeFollowing',
    presentation: 'fullScreen',
  });
}

export function showTransactions(): void {
  openModal(screen('nuvra.nav.screens.Transactions'), {
    title: t('screenTitle_transactions', 'Transactions'),
    closeButtonId: 'closeTransactions',
    presentation: 'fullScreen',
  });
}

/**
 * The callback is only handed on here. The screen decides when to call it.
 */
export function showReferAFriend(getReferralsUser: () => void): void {
  openModal(screen('nuvra.nav.screens.ReferAFriend', { getReferralsUser }), {
    title: t('screenTitle_referAFriend', 'Refer A Friend'),
    closeButtonId: 'closeRAF',
    presentation: 'fullScreen',
  });
}

export function showChangePassword(): void {
  openModal(screen('nuvra.nav.screens.ChangePassword'), {
    title: 'Change Password',
    closeButtonId: 'closeChangePassword',
    presentation: 'fullScreen',
  });
}

export function show2FA(): void {
  openModal(screen('nuvra.nav.screens.TwoFactorAuthentication'), {
    closeButtonId: 'closeTwoFactorAuthentication',
    presentation: 'fullScreen',
  });
}

export function show2FASuccess(): void {
  openModal(screen('nuvra.nav.screens.TwoFactorAuthenticationSuccess'), {
    title: 'Two Factor Authentication',
    closeButtonId: 'close2fa',
    presentation: 'fullScreen',
  });
}

export function openSupport(): void {
  const options = { topBar: { drawBehind: true } };
  openModal(screen('nuvra.screens.Auth.SupportWebView', {}, { options }), {
    title: t('settings_support', 'Support'),
    closeButtonId: 'closeSupport',
    presentation: 'fullScreen',
  });
}

export function openLanguagePicker(): void {
  // `dismissAllModals` is passed without being called, so nothing closes until the picker calls
  // `handleClose`.
  openModal(screen('nuvra.nav.screens.SelectLanguage', { handleClose: dismissAllModals }), {
    title: 'Select Language',
  });
}

export function openDeleteAccount(): void {
  // Screen names don't share one pattern: this one starts with `nuvra.screens.nav`, most others
  // here with `nuvra.nav.screens`. Copy them exactly.
  openOverlay(screen('nuvra.screens.nav.ConfirmDeleteAccountRequest'));
}

/** Has no close button: users who don't want to switch can choose the current category. */
export function openCategorySwitch(): void {
  openModal(screen('nuvra.nav.screens.Category'), {
    title: 'Switch Category',
    closeButtonId: false,
    presentation: 'fullScreen',
  });
}

/**
 * The two props are independent. With only `seasonId`, the picker starts from that season, but the
 * user's choice still changes the app's season; pass `setSeason` to receive the choice instead.
 */
export function openSelectSeason(choice: ScreenProps['nuvra.nav.screens.SelectSeason'] = {}): void {
  openOverlay(screen('nuvra.nav.screens.SelectSeason', choice));
}

export function handleOpenNuvraShop(): void {
  openModal(screen('nuvra.nav.screens.NuvraShopWebView'), {
    title: t('screenTitle_nuvraShop', 'Nuvra Shop'),
    closeButtonId: 'nuvraShopModal',
    presentation: 'fullScreen',
  });
}
