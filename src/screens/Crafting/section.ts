import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { craftingHomeSlice } from './Home/slice';

export const craftingSection: SectionRecord = {
  name: 'crafting',
  screens: {
    ConfirmBoostSlot: {
      path: 'nuvra.screens.crafting.ConfirmBoostSlot',
      load: placeholder('Boost Slot'),
    },
    ConfirmBuySlot: { path: 'nuvra.screens.crafting.ConfirmBuySlot', load: placeholder('Buy Slot') },
    ConfirmCraftInstant: {
      path: 'nuvra.screens.crafting.ConfirmCraftInstant',
      load: placeholder('Craft Instant'),
    },
    ConfirmCraftPlan: {
      path: 'nuvra.screens.crafting.ConfirmCraftPlan',
      load: placeholder('Craft Plan'),
    },
    ConfirmInsufficientDupes: {
      path: 'nuvra.screens.crafting.ConfirmInsufficientDupes',
      load: placeholder('Insufficient Dupes'),
    },
    ConfirmSelectReq: {
      path: 'nuvra.screens.crafting.ConfirmSelectReq',
      load: placeholder('Requirements'),
    },
    CraftingPlanInfo: {
      path: 'nuvra.crafting.screens.CraftingPlanInfo',
      load: placeholder('Crafting Plan Info'),
    },
    CraftPlanIncomplete: {
      path: 'nuvra.crafting.screens.CraftPlanIncomplete',
      load: placeholder('Craft Plan Incomplete'),
    },
    CraftPlanStart: { path: 'nuvra.crafting.screens.CraftPlanStart', load: placeholder('Craft Plan Start') },
    CraftSelectItems: {
      path: 'nuvra.crafting.screens.CraftSelectItems',
      load: placeholder('Craft Select Items'),
    },
    CraftSelectTemplate: {
      path: 'nuvra.crafting.screens.CraftSelectTemplate',
      load: placeholder('Craft Select Template'),
    },
    Home: {
      path: 'nuvra.crafting.screens.Home',
      load: placeholder('Crafting'),
      reducer: craftingHomeSlice.reducer,
    },
    IncompleteReqsModal: {
      path: 'nuvra.screens.crafting.IncompleteReqsModal',
      load: placeholder('Requirements'),
    },
  },
};
