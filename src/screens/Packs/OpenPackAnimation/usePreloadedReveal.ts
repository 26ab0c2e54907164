/*
 * Turns the contents of a pack into what the reveal needs, and fetches it early. The card
 * templates are loaded first, since the images, backgrounds and tier looks are derived from them.
 * Images and screens wait while `isWaiting` is true, but the templates don't.
 */
import { useEffect } from 'react';
import { tierLook } from '@/components/cards/tierLook';
import { backgroundOf } from '@/components/reveal/backgrounds';
import { prefetchImages } from '@/components/reveal/imageQueue';
import { canReveal, itemRevealsOf } from '@/components/reveal/itemReveals';
import { cardTemplateIdsOf } from '@/components/reveal/items';
import { useCardTemplates } from '@/data/queryHooks';
import type { PackContents } from '@/data/records';
import { prepareScreens } from '@/navigation/navigator';

/**
 * Stands in until the contents arrive, so the hooks can run on each render.
 */
const NOTHING: PackContents = { cards: [], stickers: [] };

interface Options {
  contents: PackContents | undefined;
  firstImage: string | undefined;
  /** If true, no images or code are loaded yet, because they would delay the video. */
  isWaiting: boolean;
}

export function usePreloadedReveal({ contents = NOTHING, firstImage, isWaiting }: Options) {
  const ids = cardTemplateIdsOf(contents.cards);
  const { data: templates, isLoading } = useCardTemplates(ids);
  const reveals = itemRevealsOf(contents, { templates }).filter(canReveal);

  const imageUrls = [firstImage, ...reveals.map(({ imageUrl }) => imageUrl)];
  // The list of URLs is new on every render. Joining it into a string makes the effect run again
  // only when a URL has changed, such as when the templates arrive.
  useEffect(() => {
    if (isWaiting) return;
    prepareScreens(['nuvra.packs.screens.OpenPackContent', 'nuvra.packs.screens.OpenPackStatistics']);
    prefetchImages(imageUrls);
  }, [isWaiting, imageUrls.join()]);

  // Only a higher rank replaces the current look, so of ranks 1, 3 and 3 the second 3 doesn't
  // displace the first. `tierLook()` is the result if there are no reveals.
  const looks = reveals.map(({ look }) => look);
  return {
    /** Also true if the card templates couldn't be loaded. */
    areTemplatesSettled: ids.length === 0 || !isLoading,
    backgrounds: isWaiting ? [] : looks.map(backgroundOf),
    best: looks.reduce((one, other) => (other.rank > one.rank ? other : one), tierLook()),
  };
}
