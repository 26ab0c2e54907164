/*
 * Gathers what the reveal will show from the contents of a pack: the templates of its cards, then
 * the pictures, backgrounds and best look that follow from them. Finds that fail `isKnown` are
 * left out of all three. While a film has priority, the pictures and screens are held back and the
 * list of backgrounds stays empty.
 */
import { useEffect } from 'react';
import { tierLook } from '@/components/cards/tierLook';
import { backgroundOf } from '@/components/reveal/backgrounds';
import { findsOf, isKnown } from '@/components/reveal/finds';
import { prefetchImages } from '@/components/reveal/imageQueue';
import { cardTemplateIdsOf } from '@/components/reveal/items';
import { useCardTemplates } from '@/data/queryHooks';
import type { PackContents } from '@/data/records';
import { prepareScreens } from '@/navigation/navigator';

const NOTHING: PackContents = { cards: [], stickers: [] };

interface Options {
  contents: PackContents | undefined;
  /** Needed before all others. */
  firstPicture: string | undefined;
  /** A film comes first on a slow connection. */
  isWaiting: boolean;
}

/** Fetches, while the opening plays, what the reveal will need. */
export function useRevealMaterials({ contents = NOTHING, firstPicture, isWaiting }: Options) {
  // Runs with empty lists while there are no contents, and again with the real ids once they
  // arrive.
  const ids = cardTemplateIdsOf(contents.cards);
  const { data: templates, isLoading } = useCardTemplates(ids);
  const finds = findsOf(contents, { templates }).filter(isKnown);

  // `firstPicture` leads the list, ahead of those of the finds.
  const pictures = [firstPicture, ...finds.map(({ imageUrl }) => imageUrl)];
  // Depends on the joined URLs because the array itself differs on every render and would start
  // the effect each time.
  useEffect(() => {
    if (isWaiting) return;
    prepareScreens(['nuvra.packs.screens.OpenPackContent', 'nuvra.packs.screens.OpenPackStatistics']);
    prefetchImages(pictures);
  }, [isWaiting, pictures.join()]);

  const looks = finds.map(({ look }) => look);
  return {
    /** Whether it is known what the cards are. */
    areKnown: ids.length === 0 || !isLoading,
    grounds: isWaiting ? [] : looks.map(backgroundOf),
    best: looks.reduce((one, other) => (other.rank > one.rank ? other : one), tierLook()),
  };
}
