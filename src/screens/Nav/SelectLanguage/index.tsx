/*
 * Lists the languages from the app settings and passes the chosen code to `saveLocale`, which
 * saves and applies it. The picker also hands over the means to close it or to clear its busy row,
 * because the outcome is known only after requests that may outlast the screen.
 */
import { useState } from 'react';
import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AppSettings } from '@/data/records';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { saveLocale } from './saveLocale';

type Locales = Partial<AppSettings>['locales'];

/**
 * Compares languages by code and order only: two languages give "en-US,de-DE", whatever their
 * names and images are.
 */
const codesOf = (locales: Locales) => Object.keys(locales ?? {}).join();

export default function SelectLanguage({
  handleClose,
}: ShownScreenProps<'nuvra.nav.screens.SelectLanguage'>) {
  const dispatch = useAppDispatch();
  useCloseModal(handleClose);
  const locales = useAppSelector(
    ({ app }): Locales => app.settings.locales,
    // Ignore new names and images: rows that the user is about to press must not change.
    (before, after) => codesOf(before) === codesOf(after),
  );
  // A code without data or without a name gets no row.
  const languages = Object.entries(locales ?? {}).flatMap(([id, language]) =>
    language?.name ? [{ id, title: language.name, image: { uri: language.image } }] : [],
  );

  const isOpen = useIsMounted();
  const [chosen, setChosen] = useState<string>();
  const choose = (code: string) => {
    setChosen(code);
    // Clear only this choice's own mark. If German gets no response after the user has pressed
    // English, English stays busy.
    const onNoResponse = () => setChosen((latest) => (latest === code ? undefined : latest));
    dispatch(saveLocale(code, { isOpen, close: handleClose, onNoResponse }));
  };

  return (
    <SectionedSelectList
      items={[{ title: 'Languages', data: languages }]}
      formatItem={(language) => ({ ...language, isBusy: language.id === chosen })}
      handleSelect={choose}
    />
  );
}
