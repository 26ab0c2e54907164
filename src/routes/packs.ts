import type { CraftingSlot, NewCard, NewSticker, Pack, PackContents, PackTemplate } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushAtOnce, pushBare, pushTitled } from '@/navigation/open';
import type { ModalLayout } from '@/navigation/types';
import { showAlert } from '@/platform/alert';
import { t } from '@/translations/t';
import { openSpinnerModal } from './home';

export type OpenablePack = Pick<Pack, 'id' | 'packTemplate'>;

/** What is revealed: the contents of a pack, or the result of a craft, whose items are in the Redux store. */
export type Reveal =
  | { contents: PackContents; packTemplate: PackTemplate; slot?: undefined }
  | { slot: CraftingSlot; contents?: undefined; packTemplate?: undefined };

export interface PackSummary {
  cards: NewCard[];
  stickers: NewSticker[];
  /** Absent after a craft. */
  packTemplate?: PackTemplate;
  /** The finished craft. Absent after opening a pack. */
  slot?: CraftingSlot;
  /** Only for crafts: the item that the summary shows in place of the pack. */
  craftPrize: NewCard | NewSticker | null;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.packs.screens.home': Record<never, never>;
    'nuvra.packs.screens.OwnedPacks': Record<never, never>;
    'nuvra.packs.screens.OpenPack': { packTemplateId: number; packs: Pack[] };
    'nuvra.packs.screens.OpenPackAnimation': { pack?: OpenablePack; slot?: CraftingSlot };
    'nuvra.packs.screens.OpenPackContent': Reveal;
    'nuvra.packs.screens.OpenPackStatistics': PackSummary;
    'nuvra.packs.screens.viewPack': {
      packTemplateId: number;
      /** Shown until the current data has loaded. */
      initialData?: PackTemplate;
    };
    'nuvra.packs.screens.ConfirmBuyPack': {
      packTemplate: PackTemplate;
      amount: number;
      rootComponentId?: string;
      openAfterBuying: boolean;
    };
  }
}

export function pushStore(componentId: string): void {
  pushBare(componentId, screen('nuvra.packs.screens.home'));
}

/** Without `packTemplate`, the page loads it first. */
export function openPackPage(
  packTemplateId: number,
  packTemplate?: PackTemplate,
  presentation: ModalLayout['presentation'] = 'overFullScreen',
): void {
  openModal(screen('nuvra.packs.screens.viewPack', { packTemplateId, initialData: packTemplate }), {
    title: packTemplate?.name || 'Pack',
    closeButtonId: 'viewPackModal',
    presentation,
  });
}

export function viewStorePack(packTemplateId?: number, packTemplate?: PackTemplate): void {
  const ways = packTemplate?.acquireType;
  if (ways?.length === 1 && ways[0] === 'spinner') openSpinnerModal();
  else if (packTemplateId) openPackPage(packTemplateId, packTemplate, 'sheet');
  else
    showAlert({
      title: 'Pack not found',
      message: "Sorry we couldn't find that pack, please check the link and try again.",
    });
}

export function viewOwnedPacks(): void {
  const id = 'nuvra.packs.screens.OwnedPacks';
  openModal(screen(id, {}, { id }), {
    title: t('screenTitle_myPacks', 'My Packs'),
    closeButtonId: 'closeOwnedPacksModal',
  });
}

export interface BuyPackOptions {
  packTemplate?: PackTemplate;
  amount?: number;
  /** The screen from which a bought pack is opened. Needed for `openAfterBuying`. */
  rootComponentId?: string;
  openAfterBuying?: boolean;
}

export function confirmBuyPack({
  packTemplate,
  amount = 1,
  rootComponentId,
  openAfterBuying = false,
}: BuyPackOptions): void {
  if (!packTemplate) return;
  const props = { packTemplate, amount, rootComponentId, openAfterBuying };
  openOverlay(screen('nuvra.packs.screens.ConfirmBuyPack', props, { id: 'ConfirmBuyPack.id' }));
}

/** Lets the user browse their packs of one template, and open them. */
export function pushOpenPack(componentId: string, packs: Pack[]): void {
  const first = packs[0];
  if (!first) return;
  const carousel = screen('nuvra.packs.screens.OpenPack', { packTemplateId: first.packTemplate.id, packs });
  pushTitled(componentId, carousel, `1/${packs.length}`);
}

const NO_BACK = { options: { canGoBack: false } };

export function viewOpenPack(pack: OpenablePack): void {
  openBareModal(screen('nuvra.packs.screens.OpenPackAnimation', { pack }, NO_BACK), {
    presentation: 'overFullScreen',
  });
}

/** Opens another pack in the same modal as the last one. `componentId`: the last pack's summary. */
export function viewOpenAnotherPack(componentId: string, pack: OpenablePack): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackAnimation', { pack }, NO_BACK));
}

export function viewCraftedItems(slot: CraftingSlot): void {
  openBareModal(screen('nuvra.packs.screens.OpenPackAnimation', { slot }, NO_BACK));
}

export function viewPackContent({ componentId, ...reveal }: Reveal & { componentId: string }): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackContent', reveal, NO_BACK));
}

export function viewPackSummary(componentId: string, props: PackSummary): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackStatistics', props, NO_BACK));
}
