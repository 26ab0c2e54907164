import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AppSettings } from '@/data/records';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { saveLocale } from './saveLocale';

type Locales = Partial<AppSettings>['locales'];

const codesOf = (locales: Locales) => Object.keys(locales ?? {}).join();

/** Every language that the service offers, by its own name. */
export default function SelectLanguage({
  handleClose,
}: ShownScreenProps<'nuvra.nav.screens.SelectLanguage'>) {
  const dispatch = useAppDispatch();
  useCloseModal(handleClose);
  const locales = useAppSelector(
    ({ app }): Locales => app.settings.locales,
    // Rows under a finger don't change for another name or picture.
    (before, after) => codesOf(before) === codesOf(after),
  );
  const languages = Object.entries(locales ?? {}).map(([id, { name, image }]) => ({
    id,
    title: name,
    image: { uri: image },
  }));
  return (
    <SectionedSelectList
      items={[{ title: 'Languages', data: languages }]}
      formatItem={(language) => language}
      handleSelect={(code) => dispatch(saveLocale(code, handleClose))}
    />
  );
}
