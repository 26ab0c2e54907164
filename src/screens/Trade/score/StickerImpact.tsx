import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { TradeSticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { changeBy } from './changeBy';
import { ImpactFigures } from './ImpactFigures';
import { receiversChange, stickerOwnersChange } from './scoreChange';

interface Props {
  sticker: TradeSticker;
  direction: TradeDirection;
  /** Who gives the sticker. */
  ownerUserId: number;
  /** Who gets it. */
  otherUserId: number;
}

/** What it does to both scores that a sticker changes hands. The sum of a trade is made of cards alone. */
export function StickerImpact({ sticker, direction, ownerUserId, otherUserId }: Props) {
  const templateId = sticker.stickerTemplate.id;
  const owners = changeBy(useOwnedStickersForTemplate(ownerUserId, templateId), (copies) =>
    stickerOwnersChange(sticker, copies),
  );
  const receivers = changeBy(useOwnedStickersForTemplate(otherUserId, templateId), (copies) =>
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
