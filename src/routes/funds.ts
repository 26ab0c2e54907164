/*
 * Opens the shop, its list of creator codes and the purchase confirmation. A tab travels as a
 * number: `openFundsModal` turns a name from a link into its index and passes that to `openFunds`,
 * which also accepts an index directly.
 */
import type { FundProduct, Image, PackTemplate } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { type ModalBar, openModal, openOverlay } from '@/navigation/open';
import { t } from '@/translations/t';

export const FUNDS_TABS = { bundles: 0, deruduvi: 1, silvercoins: 2, boosts: 3 };

export type FundsTab = keyof typeof FUNDS_TABS;

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.funds.screens.home': {
      /** One of `FUNDS_TABS`. Currently makes no difference, because the shop is a single page. */
      activeTab?: number;
    };
    'nuvra.funds.screens.FreePacks': { packTemplateIds?: number[]; packTemplates?: PackTemplate[] };
    'nuvra.funds.screens.FreeSpin': { prize: { name: string; images?: Image[] }; items?: unknown[] };
    'nuvra.screens.funds.ConfirmBuyFundProduct': { fundProduct: FundProduct };
    'nuvra.funds.screens.CreatorCodes': Record<never, never>;
  }
}

/**
 * `Object.hasOwn` ignores inherited names, so "toString" is rejected, whereas the `in` operator
 * would accept it.
 */
export const isValidFundsTab = (name: string): name is FundsTab => Object.hasOwn(FUNDS_TABS, name);

/**
 * Callers can change the title and other bar settings, but not `closeButtonId`, because it is set
 * after the spread.
 */
export function openFunds(
  activeTab?: number,
  { title = t('screenTitle_addFunds', 'Add Funds'), ...bar }: ModalBar = {},
): void {
  openModal(screen('nuvra.funds.screens.home', { activeTab }), {
    ...bar,
    title,
    closeButtonId: 'closeAddFundsModal',
  });
}

/** Opens the shop from a link, which may contain a name from `FUNDS_TABS`. */
export function openFundsModal(tab = 'deruduvi'): void {
  // "boosts" gives 3, and an unknown name gives 1. The name is tested, not the index, since 0 is
  // valid for "bundles".
  openFunds(isValidFundsTab(tab) ? FUNDS_TABS[tab] : FUNDS_TABS.deruduvi);
}

export function viewCreatorCodes(): void {
  openModal(screen('nuvra.funds.screens.CreatorCodes'), {
    title: t('screenTitle_chooseAStreamer', 'Choose a Streamer'),
    closeButtonId: 'closeCreatorCodeList',
  });
}

export function confirmBuyFundProduct(fundProduct: FundProduct): void {
  openOverlay(screen('nuvra.screens.funds.ConfirmBuyFundProduct', { fundProduct }));
}
