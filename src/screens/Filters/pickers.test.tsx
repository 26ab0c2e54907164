/*
 * Opens the filter pickers inside the whole app and checks what they report to their caller. The
 * table test runs the same two passes on six pickers: close without choosing, then reopen and
 * choose. The last test covers the switch that sits above the sort orders.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type FilterModalOptions, openFilterModal } from '@/routes/filters';
import { openApp, press, settle } from '@/testing/openApp';

// Each row pairs a picker's path with a pattern for the name of an option. The pattern has to
// match an option but not the close button, since its absence later proves that the picker is
// gone.
test.each<[FilterModalOptions['path'], RegExp]>([
  ['nuvra.filters.SortSelect', /high-low$/],
  ['nuvra.filters.PlayerSelect', /^\S+ \(.+\)$/],
  ['nuvra.filters.TeamSelect', /\([A-Z0-9]+\)$/],
  ['nuvra.filters.TreatmentSelect', /Legendary/],
  ['nuvra.filters.StreamerSelect', /^\S+ \(.+\)$/],
  ['nuvra.filters.TypeTemplate', /^Pack$/],
])('%s passes on the selection and closes', async (path, name) => {
  const handleSelect = jest.fn();
  const { connection } = await openApp(() => undefined);
  const { catalogue } = connection.world;
  // The picker always lists the streamers of the first category.
  const streamers = catalogue.streamers.map((streamer) => ({ ...streamer, categoryId: 1 }));
  // The list is replaced by copies, so the original streamer records keep their categories.
  jest.replaceProperty(catalogue, 'streamers', streamers);
  const open = () => settle(() => openFilterModal({ path, category: 1, handleSelect }));

  // First pass: closing must not report a selection.
  await open();
  await screen.findAllByRole('button', { name });
  await press('Close');
  expect(screen.queryByRole('button', { name })).toBeNull();
  expect(handleSelect).not.toHaveBeenCalled();

  // Second pass: exactly one call shows that the first pass added none.
  await open();
  await press(name, 0);
  expect(handleSelect).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
});

test('the NEED ONLY switch shows its current state and reports each change', async () => {
  const toggleNeed = jest.fn();
  await openApp(() =>
    openFilterModal({
      path: 'nuvra.filters.SortSelect',
      category: 1,
      handleSelect: () => undefined,
      passProps: { need: true, toggleNeed },
    }),
  );
  const need = await screen.findByRole('switch', { name: 'NEED ONLY' });
  expect(need.props.value).toBe(true);
  // The switch starts as true through `passProps`, so false is a real change.
  await settle(() => fireEvent(need, 'valueChange', false));
  expect(toggleNeed).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('switch', { name: 'NEED ONLY' }).props.value).toBe(false);
});
