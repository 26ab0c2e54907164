import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { TradeSticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { getScoreChange } from './getScoreChange';
import { ImpactFigures } from './ImpactFigures';
import { receiversChange, stickerOwnersChange } from './scoreChange';

interface Props {
  sticker: TradeSticker;
  direction: TradeDirection;
  /** The user who gives the sticker. */
  ownerUserId: number;
  /** The user who gets the sticker. */
  otherUserId: number;
}

/**
 * Shows how a sticker in a trade changes both users' scores. It isn't part of the trade's sums, which only include
 * cards.
 */
export function StickerImpact({ sticker, direction, ownerUserId, otherUserId }: Props) {
  const templateId = sticker.stickerTemplate.id;
  const owners = getScoreChange(useOwnedStickersForTemplate(ownerUserId, templateId), (copies) =>
    stickerOwnersChange(sticker, copies),
  );
  const receivers = getScoreChange(useOwnedStickersForTemplate(otherUserId, templateId), (copies) =>
    receiversChange(sticker, copies),
  );
  const [yours, theirs] = direction === 'in' ? [receivers, owners] : [owners, receivers];
  return (
    <ImpactFigures
      yours={yours}
      theirs={theirs}
      theirLabel="THEIR SCORE IMPACT"
      theirLabelTranslationKey="label_theirScoreChange"
    />
  );
}
