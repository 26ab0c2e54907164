import { useSyncExternalStore } from 'react';
import { i18n, isLanguageChanging } from './i18n';

const EVENTS = 'languageChanging languageChanged';

function subscribe(onChange: () => void) {
  i18n.on(EVENTS, onChange);
  return () => {
    for (const event of EVENTS.split(' ')) i18n.off(event, onChange);
  };
}

/** Returns false while the texts of a new language are loading, for example at the start of the app. */
export const useHasTexts = (): boolean => useSyncExternalStore(subscribe, () => !isLanguageChanging());
