import type { CardTemplate, CraftingRequirement, RequirementUserCounts, StickerTemplate } from '../records';

/** A template with the number of free copies that the user has of it. */
export type OwnedTemplate = (CardTemplate | StickerTemplate) & { userCount: number };

/** What the user can give toward one requirement of a plan. */
export interface Material {
  requirement: CraftingRequirement;
  /** Those that the user has, each once, in the requirement's order. */
  templates: OwnedTemplate[];
  /** Copies of all of them. */
  owned: number;
}

/** Templates that the requirement doesn't name count nothing, and one of several collections counts once. */
export function materialOf(
  requirement: CraftingRequirement,
  { cardTemplatesByCollection, stickerTemplatesByCollection }: RequirementUserCounts,
): Material {
  const listed: OwnedTemplate[] =
    requirement.entityType === 'sticker'
      ? stickerTemplatesByCollection.flatMap(({ stickerTemplates }) => stickerTemplates)
      : cardTemplatesByCollection.flatMap(({ cardTemplates }) => cardTemplates);
  const byId = new Map(listed.map((template) => [template.id, template]));
  const templates = [...new Set(requirement.entityTemplateIds)].flatMap((id) => {
    const template = byId.get(id);
    return template && template.userCount > 0 ? [template] : [];
  });
  return { requirement, templates, owned: templates.reduce((sum, { userCount }) => sum + userCount, 0) };
}
