import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCategoryId } from '@/core/store';
import { openingFailedText, useFindPack, useOpenPackMutation, userItemsChanged } from '@/data/queryHooks';
import type { OpenablePack } from '@/routes/packs';

/** Why nothing is revealed, as far as could be found out. */
export interface OpeningFailure {
  reason: string;
  /** What became of the pack. */
  pack: 'sealed' | 'opened' | 'gone' | 'unknown';
}

/** A pack that is gone, but can't have been opened here, went another way: the user's other phone may have it. */
function fateOf(isFound: boolean | string, mayBeOpened: boolean): OpeningFailure['pack'] {
  if (typeof isFound === 'string') return 'unknown';
  if (isFound) return 'sealed';
  return mayBeOpened ? 'opened' : 'gone';
}

/**
 * Opens the pack as soon as the screen is there. When that fails, the user's packs are asked for again to
 * tell what happened; nothing but the user's own wish sends the request a second time.
 */
export function useOpening({ id, packTemplate }: OpenablePack) {
  const categoryId = useCategoryId();
  const { data: contents, mutate } = useOpenPackMutation(id);
  const findPack = useFindPack(packTemplate.categoryId || categoryId, id);
  const [failure, setFailure] = useState<OpeningFailure>();
  /** Some try got no answer: the service may have carried it out, or still do so. */
  const mayBeOpened = useRef(false);

  const open = () => {
    setFailure(undefined);
    mutate(undefined, {
      onError: async (reason) => {
        mayBeOpened.current ||= reason === openingFailedText();
        const isFound = await findPack();
        userItemsChanged();
        setFailure({ reason, pack: fateOf(isFound, mayBeOpened.current) });
      },
    });
  };
  const openAtOnce = useEffectEvent(open);
  useEffect(() => openAtOnce(), []);

  return { contents, failure, open };
}
