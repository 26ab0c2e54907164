/*
 * Shows a card or sticker template as a tile, with the number of copies the user owns. A press
 * reports the template together with its kind and the owned ids, so the parent can open it without
 * looking them up again.
 */
import { CollectionCard } from '@/components/cards/CollectionCard';
import type { PressedTemplate } from './openTemplate';
import { isCardTemplate, type Template } from './templates';

interface Props {
  template: Template;
  /** Ids of the user's copies. Without any, the item is shown as missing. */
  ownedIds: readonly number[] | undefined;
  width: number;
  selected?: boolean;
  onPress: (pressed: PressedTemplate) => void;
}

export function TemplateTile({ template, ownedIds = [], width, selected, onPress }: Props) {
  const isCard = isCardTemplate(template);
  // Undefined `ownedIds` have become an empty list by now, so both count as missing.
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
