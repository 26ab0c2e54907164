import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type FilterModalOptions, openFilterModal } from '@/routes/filters';
import { openApp, settle } from '@/testing/openApp';

test.each<[FilterModalOptions['path'], RegExp]>([
  ['nuvra.filters.SortSelect', /high-low$/],
  ['nuvra.filters.PlayerSelect', /^\S+ \(.+\)$/],
  ['nuvra.filters.TeamSelect', /\([A-Z0-9]+\)$/],
  ['nuvra.filters.TreatmentSelect', /Legendary/],
  ['nuvra.filters.TypeTemplate', /^Pack$/],
])('%s hands over what is picked, and closes', async (path, name) => {
  const handleSelect = jest.fn();
  await openApp(() => openFilterModal({ path, category: 1, handleSelect }));
  const [row] = await screen.findAllByRole('button', { name });
  await settle(() => row && fireEvent.press(row));
  expect(handleSelect).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
});
