import { useSyncExternalStore } from 'react';
import { i18n, isLanguageChanging } from './i18n';

const EVENTS = 'languageChanging languageChanged';

function follow(onChange: () => void) {
  i18n.on(EVENTS, onChange);
  return () => {
    for (const event of EVENTS.split(' ')) i18n.off(event, onChange);
  };
}

/**
 * False while the texts of a language that was chosen in an earlier run are on their way. `useTranslation` tells it
 * too, but draws its component over and over until they have come.
 */
export const useHasTexts = (): boolean => useSyncExternalStore(follow, () => !isLanguageChanging());
