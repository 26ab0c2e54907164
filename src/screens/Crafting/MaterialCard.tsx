import type { ComponentProps } from 'react';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { useAppSelector } from '@/core/store';
import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { CraftingRequirement } from '@/data/records';

interface Props extends Omit<ComponentProps<typeof CollectionCard>, 'card'> {
  requirement: CraftingRequirement;
  /** Id of a card template or sticker template, depending on the requirement. */
  templateId: number;
  width: number;
}

export const MaterialCard = ({ requirement, templateId, ...tile }: Props) =>
  requirement.entityType === 'sticker' ? (
    <MaterialSticker {...tile} templateId={templateId} />
  ) : (
    <CollectionCard {...tile} card={{ cardTemplateId: templateId }} />
  );

/** The service has no request for a single sticker template, so this gets it from one of the user's stickers. */
function MaterialSticker({ templateId, ...tile }: Omit<Props, 'requirement'>) {
  const userId = useAppSelector(({ auth }) => auth.user?.id ?? 0);
  const { data: [sticker] = [] } = useOwnedStickersForTemplate(userId, templateId);
  if (!sticker) return <WaitingFrame width={tile.width} height={tile.width} />;
  return <CollectionCard {...tile} card={{ stickerTemplate: sticker.stickerTemplate }} />;
}
