/*
 * Connects the contents of a pack or a crafted item to their templates, plays the reveal and then
 * opens the summary. Crafting is recognized by its slot.
 */
import { canReveal, itemRevealsOf } from '@/components/reveal/itemReveals';
import { cardTemplateIdsOf } from '@/components/reveal/items';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useCardTemplates } from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { viewPackSummary } from '@/routes/packs';
import { Reveal } from './Reveal';
import { UnknownCard } from './UnknownCard';
import { useContents } from './useContents';

export default function OpenPackContent({
  componentId,
  contents: packContents,
  packTemplate,
  slot,
}: ShownScreenProps<'nuvra.packs.screens.OpenPackContent'>) {
  const contents = useContents(packContents);
  const { isCovered, proceed } = useProceedOnce();
  const ids = cardTemplateIdsOf(contents.cards);
  const { data: templates, error, isLoading, isFetching, refetch } = useCardTemplates(ids);

  const showSummary = () => {
    const { cards, stickers } = contents;
    // Only crafting has a prize: the first card, or else the first sticker, or null if there is
    // neither.
    const craftPrize = slot ? (cards[0] ?? stickers[0] ?? null) : null;
    // Reveal can call onEnd twice, from the timer after the last swipe and from SKIP TO SUMMARY,
    // hence the detour through proceed.
    proceed(() => viewPackSummary(componentId, { packTemplate, cards, stickers, slot, craftPrize }));
  };

  // The early returns have to stay below the hooks, which React needs in the same order on each
  // render.
  if (isCovered) return null;
  // Contents with only stickers have no ids and needn't wait.
  if (ids.length > 0 && isLoading) return <Loader />;
  const reveals = itemRevealsOf(contents, { templates, isCrafted: Boolean(slot) });
  // The user already owns the cards, but they can't be shown without their templates.
  if (error && !templates && !reveals.every(canReveal)) {
    return <LoadFailure onRetry={refetch} onLeave={() => void dismissModal(componentId)} />;
  }
  // Used for single cards without a template; a retry shows the loader through isFetching.
  const unknownCard = <UnknownCard isLoading={isFetching} onRetry={refetch} />;
  return <Reveal reveals={reveals} unknownCard={unknownCard} onEnd={showSummary} />;
}
