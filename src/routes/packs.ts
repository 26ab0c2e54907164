import type { CraftingSlot, NewCard, NewSticker, Pack, PackContents, PackTemplate } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openBareModal, openModal, openOverlay, pushAtOnce, pushBare, pushTitled } from '@/navigation/open';
import type { ModalLayout } from '@/navigation/types';
import { showAlert } from '@/platform/alert';
import { t } from '@/translations/t';
import { openSpinnerModal } from './home';

/** What opening a pack needs of it. */
export type OpenablePack = Pick<Pack, 'id' | 'packTemplate'>;

/** What is revealed: an opened pack's contents, or what a crafting slot made (its items are in the store). */
export type Reveal =
  | { contents: PackContents; packTemplate: PackTemplate; slot?: undefined }
  | { slot: CraftingSlot; contents?: undefined; packTemplate?: undefined };

/** What came out, shown at the end. */
export interface PackSummary {
  cards: NewCard[];
  stickers: NewSticker[];
  /** Absent after crafting. */
  packTemplate?: PackTemplate;
  /** Only after crafting, as is the prize. */
  slot?: CraftingSlot;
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
      /** Shown until the fresh record arrives. */
      initialData?: PackTemplate;
    };
    'nuvra.packs.screens.ConfirmBuyPack': {
      packTemplate: PackTemplate;
      amount: number;
      /** The screen on whose stack a bought pack is opened. */
      rootComponentId?: string;
      openAfterBuying: boolean;
    };
  }
}

/** The store, for calendar events. */
export function pushStore(componentId: string): void {
  pushBare(componentId, screen('nuvra.packs.screens.home'));
}

/** The store page of a pack. */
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

/** Where a pack can be had: the prize wheel for a pack that only the wheel gives, else its store page. */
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

/** Turns through the owned packs of one template. */
export function pushOpenPack(componentId: string, packs: Pack[]): void {
  const first = packs[0];
  if (!first) return;
  const carousel = screen('nuvra.packs.screens.OpenPack', { packTemplateId: first.packTemplate.id, packs });
  pushTitled(componentId, carousel, `1/${packs.length}`);
}

/** Nothing leads back out of an opening but its own buttons. */
const HELD = { options: { canGoBack: false } };

export function viewOpenPack(pack: OpenablePack): void {
  openBareModal(screen('nuvra.packs.screens.OpenPackAnimation', { pack }, HELD), {
    presentation: 'overFullScreen',
  });
}

/** Opens a further pack inside the modal of the last one. */
export function viewOpenAnotherPack(componentId: string, pack: OpenablePack): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackAnimation', { pack }, HELD));
}

/** Plays the opening for what was crafted. */
export function viewCraftedItems(slot: CraftingSlot): void {
  openBareModal(screen('nuvra.packs.screens.OpenPackAnimation', { slot }, HELD));
}

export function viewPackContent({ componentId, ...reveal }: Reveal & { componentId: string }): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackContent', reveal, HELD));
}

export function viewPackSummary(componentId: string, props: PackSummary): void {
  pushAtOnce(componentId, screen('nuvra.packs.screens.OpenPackStatistics', props, HELD));
}
