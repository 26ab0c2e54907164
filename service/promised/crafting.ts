import type { Promises } from './Promises';

export const crafting = {
  records: {
    CraftingPlan: {
      id: 'number',
      name: 'text',
      subName: 'text',
      silvercoinCost: 'number',
      requirements: ['CraftingRequirement'],
      prizes: ['CraftingPrize'],
    },
    CraftingRequirement: {
      id: 'number',
      name: 'text',
      entityType: 'text',
      entityTemplateIds: ['number', 'any order'],
      count: 'number',
      'theme?': { images: ['Image', 'any order'], 'treatment?': { season: 'text', 'name?': 'text' } },
    },
    CraftingPrize: {
      name: 'text',
      entityTemplateIds: ['number', 'any order'],
      'theme?': { images: ['Image', 'any order'] },
    },
    CraftingSlot: {
      id: 'number',
      start: 'text',
      end: 'text',
      'slotType?': 'any',
      plan: 'CraftedPlan',
    },
    CraftedPlan: {
      duration: 'number',
      craftingcoinInstantCost: 'number',
      'name?': 'text',
      'theme?': { name: 'text', color: 'text' },
    },
    CraftingSlotType: { id: 'number', nuvcoinCost: 'number' },
    RequirementUserCounts: {
      cardTemplatesByCollection: [{ cardTemplates: ['TemplateUserCount', 'any order'] }, 'any order'],
      stickerTemplatesByCollection: [{ stickerTemplates: ['TemplateUserCount', 'any order'] }, 'any order'],
    },
    TemplateUserCount: { id: 'number', userCount: 'number' },
  },
  calls: {
    'GET crafting/plans': {
      query: ['categoryId'],
      answer: { plans: ['CraftingPlan', 'any order'] },
    },
    'GET crafting/plans/:planId/requirements': {
      answer: { requirements: ['CraftingRequirement', 'any order'] },
    },
    'GET crafting/plans/:planId/prizes': { answer: { prizes: ['CraftingPrize', 'any order'] } },
    'GET crafting/plans/:planId/requirements/:requirementId/user-counts': {
      answer: 'RequirementUserCounts',
    },
    'GET crafting/user-cards/:cardTemplateId': { answer: { cards: ['Card'] } },
    'GET crafting/user-stickers/:stickerTemplateId': { answer: { stickers: ['Sticker'] } },
    'POST crafting/plans/:planId': { body: ['silvercoins', 'requirements'], answer: 'any' },
    'GET crafting/user-slots': {
      query: ['categoryId?'],
      answer: { slots: ['CraftingSlot', 'any order'] },
    },
    'POST crafting/slots/:slotId/open-instant': {
      body: ['craftingcoins'],
      answer: 'PackContents',
    },
    'POST crafting/slots/:slotId/open': { answer: 'PackContents' },
    'GET crafting/slot-types': {
      query: ['categoryId?'],
      answer: { types: ['CraftingSlotType', 'any order'] },
    },
    'POST crafting/slot-types/:slotTypeId/buy': { body: ['deruduvi'], answer: 'any' },
  },
} as const satisfies Promises;
