import { type ItemType, viewCard, viewGhost, viewSticker, viewTemplateStack } from '@/routes/collection';
import type { Template } from './templates';

export interface PressedTemplate {
  type: ItemType;
  template: Template;
  ownedIds: readonly number[];
}

export function openTemplate(componentId: string, { type, template, ownedIds }: PressedTemplate): void {
  const templateId = template.id;
  const [id, ...others] = ownedIds;
  if (id === undefined) viewGhost({ type, templateId, template });
  else if (others.length > 0) {
    viewTemplateStack({ componentId, type, templateId, template, copies: ownedIds.length });
  } else if (type === 'card') viewCard(id);
  else viewSticker({ stickerId: id, stickerTemplateId: templateId });
}
