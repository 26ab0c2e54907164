/*
 * Opens the crafting screens in three ways: as modals, pushed onto an existing stack, or as
 * overlays for confirmations and notices. The exported functions build a layout with `screen` from
 * a name and its props, then pass it to a helper that decides how it appears. Only the pushing
 * functions need a component id, which says where the new screen goes. No state is kept here: the
 * plan and the requirement travel from step to step as props.
 */
import type { CraftingPlan, CraftingRequirement, CraftingSlot, CraftingSlotType } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import type { ModalLayout, ScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';

/**
 * Shared by both craft confirmations, so a change here affects the instant and the slower variant
 * alike.
 */
interface CraftProps {
  plan: CraftingPlan;
  /** Ids of the chosen items, by the id of the requirement that they fulfill. */
  entityIdsByRequirement: Record<number, number[]>;
  /** Component id of the `CraftPlanStart` screen. */
  rootComponentId: string;
}

/**
 * Declaration merging adds these entries to the shared `ScreenProps`, which maps a screen's name
 * to its props. Names must match exactly, and the prefix varies: `nuvra.crafting.screens` for
 * modals and pushed screens, `nuvra.screens.crafting` for overlays.
 */
declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.crafting.screens.Home': Record<never, never>;
    'nuvra.crafting.screens.CraftingPlanInfo': { plan: CraftingPlan };
    'nuvra.crafting.screens.CraftPlanStart': { plan: CraftingPlan };
    'nuvra.crafting.screens.CraftPlanIncomplete': Record<never, never>;
    'nuvra.crafting.screens.CraftSelectTemplate': { plan: CraftingPlan; requirement: CraftingRequirement };
    'nuvra.crafting.screens.CraftSelectItems': {
      plan: CraftingPlan;
      requirement: CraftingRequirement;
      templateId: number;
    };
    'nuvra.screens.crafting.ConfirmBoostSlot': { slot: CraftingSlot };
    'nuvra.screens.crafting.ConfirmBuySlot': { slotType: CraftingSlotType };
    'nuvra.screens.crafting.ConfirmCraftInstant': CraftProps;
    'nuvra.screens.crafting.ConfirmCraftPlan': CraftProps;
    'nuvra.screens.crafting.ConfirmInsufficientDupes': { onConfirm: () => void };
    'nuvra.screens.crafting.ConfirmSelectReq': {
      /** Says why the user may want to keep the item. */
      message: string;
      requirementId: number;
      templateId: number;
      itemId: number;
    };
    'nuvra.screens.crafting.IncompleteReqsModal': Record<never, never>;
  }
}

export function openCrafting(presentation: ModalLayout['presentation'] = 'fullScreen'): void {
  openModal(screen('nuvra.crafting.screens.Home'), {
    title: t('screenTitle_crafting', 'Crafting'),
    closeButtonId: 'closeCraftingModal',
    presentation,
  });
}

/**
 * Shows the same screen as `openCrafting`, but on the caller's stack, so it sets no title or close
 * button.
 */
export function pushCrafting(componentId: string): void {
  pushBare(componentId, screen('nuvra.crafting.screens.Home'));
}

export function openCraftInfo(plan: CraftingPlan): void {
  openModal(screen('nuvra.crafting.screens.CraftingPlanInfo', { plan }), {
    title: t('screenTitle_craftRecipe', 'Craft Recipe'),
    closeButtonId: 'closeCraftInfo',
  });
}

export function openCraftPlan(componentId: string, plan: CraftingPlan): void {
  // Only the verb is translated; the plan's name is appended as it is. A plan named "Gold" gives
  // "Craft Gold" in English.
  const title = `${t('label_craft', 'Craft')} ${plan.name}`;
  pushTitled(componentId, screen('nuvra.crafting.screens.CraftPlanStart', { plan }), title);
}

/**
 * Any `entityType` other than 'card' counts as stickers. The translation key is put together at
 * run time: 'card' gives `screenTitle_selectCards` with the text "Select Cards", so a search for
 * the whole key won't find this use.
 */
function selectTitle({ entityType }: CraftingRequirement): string {
  const items = entityType === 'card' ? 'Cards' : 'Stickers';
  return t(`screenTitle_select${items}`, `Select ${items}`);
}

export function selectCraftTemplate(plan: CraftingPlan, requirement: CraftingRequirement): void {
  openModal(screen('nuvra.crafting.screens.CraftSelectTemplate', { plan, requirement }), {
    title: selectTitle(requirement),
    closeButtonId: 'closeSelectTemplate',
  });
}

export function selectCraftItems(
  componentId: string,
  props: ScreenProps['nuvra.crafting.screens.CraftSelectItems'],
): void {
  // The title comes from the same requirement as in `selectCraftTemplate`, so both steps of the
  // selection have the same heading.
  const picker = screen('nuvra.crafting.screens.CraftSelectItems', props);
  pushTitled(componentId, picker, selectTitle(props.requirement));
}

export function confirmCraftInstant(props: CraftProps): void {
  openOverlay(screen('nuvra.screens.crafting.ConfirmCraftInstant', props));
}

/** For crafts that take a while. Currently not used: screens call `confirmCraftInstant`. */
export function confirmCraftPlan(props: CraftProps): void {
  openOverlay(screen('nuvra.screens.crafting.ConfirmCraftPlan', props));
}

export function confirmBoostSlot(slot: CraftingSlot): void {
  openOverlay(screen('nuvra.screens.crafting.ConfirmBoostSlot', { slot }));
}

/**
 * The callback is passed on as a prop and isn't called here; opening the dialog confirms nothing
 * by itself.
 */
export function confirmInsufficientDupes(onConfirm: () => void): void {
  openOverlay(screen('nuvra.screens.crafting.ConfirmInsufficientDupes', { onConfirm }));
}

export function confirmSelectItem(props: ScreenProps['nuvra.screens.crafting.ConfirmSelectReq']): void {
  openOverlay(screen('nuvra.screens.crafting.ConfirmSelectReq', props));
}

export function showIncompleteRequirements(): void {
  openOverlay(screen('nuvra.screens.crafting.IncompleteReqsModal'));
}
