import type { CraftingRequirement, RequirementUserCounts } from '../records';
import { materialOf } from './materials';

const listed = (...templates: [id: number, userCount: number][]) =>
  templates.map(([id, userCount]) => ({ id, userCount }));

const counts = {
  cardTemplatesByCollection: [
    { cardTemplates: listed([3, 2], [1, 4], [9, 5]) },
    { cardTemplates: listed([1, 4], [2, 0]) },
  ],
  stickerTemplatesByCollection: [{ stickerTemplates: listed([1, 7]) }],
} as RequirementUserCounts;

test.each([
  ['card', listed([1, 4], [3, 2]), 6],
  ['sticker', listed([1, 7]), 7],
] as const)('for a %s requirement, each template counts once', (entityType, templates, owned) => {
  const requirement = { id: 1, entityType, entityTemplateIds: [1, 2, 3] } as unknown as CraftingRequirement;
  expect(materialOf(requirement, counts)).toEqual({ requirement, templates, owned });
});
