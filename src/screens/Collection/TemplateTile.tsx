import { CollectionCard } from '@/components/cards/CollectionCard';
import type { PressedTemplate } from './openTemplate';
import { isCardTemplate, type Template } from './templates';

interface Props {
  template: Template;
  /** Of its copies; without any the item is missing. */
  ownedIds: readonly number[] | undefined;
  width: number;
  /** A copy is chosen for a trade. */
  selected?: boolean;
  onPress: (pressed: PressedTemplate) => void;
}

/** A card or sticker that the user may own. */
export function TemplateTile({ template, ownedIds = [], width, selected, onPress }: Props) {
  const isCard = isCardTemplate(template);
  const isGhost = ownedIds.length === 0;
  return (
    <CollectionCard
      card={isCard ? { cardTemplate: template, isGhost } : { stickerTemplate: template, isGhost }}
      width={width}
      count={ownedIds.length}
      selected={selected}
      handlePress={() => onPress({ type: isCard ? 'card' : 'sticker', template, ownedIds })}
    />
  );
}
