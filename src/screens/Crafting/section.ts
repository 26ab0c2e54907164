import type { SectionRecord } from '@/core/registry/types';
import { craftPlanStartSlice } from './CraftPlanStart/slice';
import { craftingHomeSlice } from './Home/slice';
import { track } from './track';

export const craftingSection: SectionRecord = {
  name: 'crafting',
  screens: {
    ConfirmBoostSlot: {
      path: 'nuvra.screens.crafting.ConfirmBoostSlot',
      load: () => import('./ConfirmBoostSlot'),
    },
    ConfirmBuySlot: {
      path: 'nuvra.screens.crafting.ConfirmBuySlot',
      load: () => import('./ConfirmBuySlot'),
    },
    ConfirmCraftInstant: {
      path: 'nuvra.screens.crafting.ConfirmCraftInstant',
      load: () => import('./ConfirmCraftInstant'),
    },
    ConfirmCraftPlan: {
      path: 'nuvra.screens.crafting.ConfirmCraftPlan',
      load: () => import('./ConfirmCraftPlan'),
    },
    ConfirmInsufficientDupes: {
      path: 'nuvra.screens.crafting.ConfirmInsufficientDupes',
      load: () => import('./ConfirmInsufficientDupes'),
    },
    ConfirmSelectReq: {
      path: 'nuvra.screens.crafting.ConfirmSelectReq',
      load: () => import('./ConfirmSelectReq'),
    },
    CraftingPlanInfo: {
      path: 'nuvra.crafting.screens.CraftingPlanInfo',
      load: () => import('./CraftingPlanInfo'),
    },
    CraftPlanIncomplete: {
      path: 'nuvra.crafting.screens.CraftPlanIncomplete',
      load: () => import('./CraftPlanIncomplete'),
    },
    CraftPlanStart: {
      path: 'nuvra.crafting.screens.CraftPlanStart',
      load: () => import('./CraftPlanStart'),
      reducer: craftPlanStartSlice.reducer,
    },
    CraftSelectItems: {
      path: 'nuvra.crafting.screens.CraftSelectItems',
      load: () => import('./CraftSelectItems'),
    },
    CraftSelectTemplate: {
      path: 'nuvra.crafting.screens.CraftSelectTemplate',
      load: () => import('./CraftSelectTemplate'),
    },
    Home: {
      path: 'nuvra.crafting.screens.Home',
      load: () => import('./Home'),
      reducer: craftingHomeSlice.reducer,
      onScreenVisibility: (dispatch) => dispatch(track('crafting_fusionLanding')),
    },
    IncompleteReqsModal: {
      path: 'nuvra.screens.crafting.IncompleteReqsModal',
      load: () => import('./IncompleteReqsModal'),
    },
  },
};
