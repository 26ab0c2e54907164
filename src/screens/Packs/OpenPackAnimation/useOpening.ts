import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useCategoryId } from '@/core/store';
import { openingFailedText, useFindPack, useOpenPackMutation, userItemsChanged } from '@/data/queryHooks';
import type { OpenablePack } from '@/routes/packs';

export interface OpeningFailure {
  reason: string;
  /**
   * What has happened to the pack.
   * - 'sealed': the user still has it.
   * - 'opened': this phone has probably opened it, but the response was lost.
   * - 'gone': for example, it was opened or put up for sale on another phone.
   * - 'unknown': the check has failed.
   */
  pack: 'sealed' | 'opened' | 'gone' | 'unknown';
}

function packStateOf(isFound: boolean | string, mayBeOpened: boolean): OpeningFailure['pack'] {
  // If the check has failed, `isFound` is the error message.
  if (typeof isFound === 'string') return 'unknown';
  if (isFound) return 'sealed';
  return mayBeOpened ? 'opened' : 'gone';
}

/**
 * Opens the pack when the screen opens. If that fails, checks whether the user still has the pack. Doesn't retry until
 * `open` is called.
 */
export function useOpening({ id, packTemplate }: OpenablePack) {
  const categoryId = useCategoryId();
  const { data: contents, mutate } = useOpenPackMutation(id);
  const findPack = useFindPack(packTemplate.categoryId || categoryId, id);
  const [failure, setFailure] = useState<OpeningFailure>();
  /** Whether a response was lost: the service may then have opened the pack, or may still do so. */
  const mayBeOpened = useRef(false);

  const open = () => {
    setFailure(undefined);
    mutate(undefined, {
      onError: async (reason) => {
        mayBeOpened.current ||= reason === openingFailedText();
        const isFound = await findPack();
        userItemsChanged();
        setFailure({ reason, pack: packStateOf(isFound, mayBeOpened.current) });
      },
    });
  };
  const openOnMount = useEffectEvent(open);
  useEffect(() => openOnMount(), []);

  return { contents, failure, open };
}
