import type { CraftingRequirement, RequirementUserCounts, TemplateUserCount } from '../records';

/** What the user has toward one requirement of a plan. */
export interface Material {
  requirement: CraftingRequirement;
  /** Those that the user has, each once, in the requirement's order. */
  templates: TemplateUserCount[];
  /** Copies of all of them. */
  owned: number;
}

/** Templates that the requirement doesn't name count nothing, and one of several collections counts once. */
export function materialOf(
  requirement: CraftingRequirement,
  { cardTemplatesByCollection, stickerTemplatesByCollection }: RequirementUserCounts,
): Material {
  const listed =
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
