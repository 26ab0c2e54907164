/*
 * Works out what trading a sticker does to both users' scores, and shows it. Each user's change
 * comes from that user's own copies of the same template, and stays undefined until these are
 * loaded.
 */
import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { TradeSticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { getScoreChange } from './getScoreChange';
import { ImpactFigures } from './ImpactFigures';
import { receiverScoreChange, stickerGiverScoreChange } from './scoreChange';

interface Props {
  sticker: TradeSticker;
  direction: TradeDirection;
  ownerUserId: number;
  /** The user who gets the sticker. */
  otherUserId: number;
}

/** A sticker's score changes aren't part of the trade's sums, which only include cards. */
export function StickerImpact({ sticker, direction, ownerUserId, otherUserId }: Props) {
  const templateId = sticker.stickerTemplate.id;
  const giverChange = getScoreChange(useOwnedStickersForTemplate(ownerUserId, templateId), (copies) =>
    stickerGiverScoreChange(sticker, copies),
  );
  const receiverChange = getScoreChange(useOwnedStickersForTemplate(otherUserId, templateId), (copies) =>
    receiverScoreChange(sticker, copies),
  );
  // With 'in' the user receives the sticker, so the receiver's change is theirs. For a sticker
  // rated 1.2 that they don't have yet, that is +12.
  const [yours, theirs] = direction === 'in' ? [receiverChange, giverChange] : [giverChange, receiverChange];
  return (
    <ImpactFigures
      yours={yours}
      theirs={theirs}
      theirLabel="THEIR SCORE IMPACT"
      theirLabelTranslationKey="label_theirScoreChange"
    />
  );
}
