/*
 * Shows the opening of either a pack or a crafting slot, with achievements paused meanwhile. A
 * pack goes through the whole request and failure handling of `PackOpening`; a slot just plays a
 * bundled film and hands itself on to the reveal.
 */
import craftingVideo from '@assets/images/crafting/crafting_video.mp4';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import type { CraftingSlot } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { viewPackContent } from '@/routes/packs';
import { PackOpening } from './PackOpening';
import { usePausedAchievements } from './usePausedAchievements';

/**
 * If both are given, `pack` wins; with neither, nothing is rendered. The hook stands before the
 * returns because hooks must run on every render.
 */
export default function OpenPackAnimation({
  componentId,
  pack,
  slot,
}: ShownScreenProps<'nuvra.packs.screens.OpenPackAnimation'>) {
  usePausedAchievements();
  if (pack) return <PackOpening componentId={componentId} pack={pack} />;
  return slot ? <CraftOpening componentId={componentId} slot={slot} /> : null;
}

function CraftOpening({ componentId, slot }: { componentId: string; slot: CraftingSlot }) {
  const { isHere, isCovered, proceed } = useProceedOnce();

  const reveal = () => proceed(() => viewPackContent({ componentId, slot }));
  return isCovered ? null : <OpeningVideo source={craftingVideo} isPlaying={isHere} onEnd={reveal} />;
}
