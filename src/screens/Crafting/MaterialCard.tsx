import type { ComponentProps } from 'react';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { useAppSelector } from '@/core/store';
import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { CraftingRequirement } from '@/data/records';

interface Props extends Omit<ComponentProps<typeof CollectionCard>, 'card'> {
  requirement: CraftingRequirement;
  /** Of a card or a sticker that the user has, as the requirement asks. */
  templateId: number;
  width: number;
}

/** Draws one of the templates that a requirement names. */
export const MaterialCard = ({ requirement, templateId, ...tile }: Props) =>
  requirement.entityType === 'sticker' ? (
    <MaterialSticker {...tile} templateId={templateId} />
  ) : (
    <CollectionCard {...tile} card={{ cardTemplateId: templateId }} />
  );

/** Stickers' templates can't be asked for, but each of the user's stickers brings its own. */
function MaterialSticker({ templateId, ...tile }: Omit<Props, 'requirement'>) {
  const userId = useAppSelector(({ auth }) => auth.user?.id ?? 0);
  const { data: [sticker] = [] } = useOwnedStickersForTemplate(userId, templateId);
  if (!sticker) return <WaitingFrame width={tile.width} height={tile.width} />;
  return <CollectionCard {...tile} card={{ stickerTemplate: sticker.stickerTemplate }} />;
}
