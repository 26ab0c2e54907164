import { act, screen, waitFor } from '@testing-library/react-native';
import { setTransport, transport } from '@/platform/http';
import { viewOwnedPacks } from '@/routes/packs';
import { openApp, settle } from '@/testing/openApp';

test('packs appear while others are still loading, and their number once all have loaded', async () => {
  const { connection } = await openApp(() => {});
  const [packTemplate] = connection.world.catalogue.packTemplates;
  const name = packTemplate?.name ?? '';
  const { id } = connection.world.users.named('collector');
  for (let i = 0; i < 50; i += 1) connection.world.items.addPack(packTemplate?.id ?? 0, id);

  const send = transport.fetch;
  let loadRest = () => {};
  const rest = new Promise<void>((resolve) => {
    loadRest = resolve;
  });
  setTransport(async (input, init) => {
    if (/packs\/user\?.*page=3/.test(String(input))) await rest;
    return send(input, init);
  });
  await settle(viewOwnedPacks);
  const row = () => screen.getByRole('button', { name: new RegExp(name) });
  await waitFor(() => expect(row()).toBeDisabled());
  expect(screen.queryByText(/^x\d+$/)).toBeNull();

  await act(async () => loadRest());
  await waitFor(() => expect(row()).toBeEnabled());
  expect(screen.getByText(/^x5\d$/)).toBeTruthy();
});
