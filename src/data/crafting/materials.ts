import type { CraftingRequirement, RequirementUserCounts, TemplateUserCount } from '../records';

/** The items that the user owns for one requirement of a plan. */
export interface Material {
  requirement: CraftingRequirement;
  /** Templates of which the user owns at least one copy, in the requirement's order. */
  templates: TemplateUserCount[];
  /** Number of copies that the user owns of all `templates` together. */
  owned: number;
}

/** Ignores templates that the requirement doesn't accept. Templates that are in several collections count once. */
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
