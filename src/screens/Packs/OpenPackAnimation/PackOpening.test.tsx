import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dismissModal } from '@/navigation/navigator';
import { viewPackContent } from '@/routes/packs';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import OpenPackAnimation from '.';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissModal: jest.fn(),
}));
jest.mock('@/routes/packs', () => ({
  ...jest.requireActual('@/routes/packs'),
  viewPackContent: jest.fn(),
}));

const PACK_WITHOUT_FILM = 'Last Call Pack';

async function showOpening(fault?: object) {
  jest.clearAllMocks();
  const { connection, store, user } = await startSignedIn();
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === PACK_WITHOUT_FILM);
  const pack = items.addPack(template?.id ?? 0, user.id);
  if (fault) await connection.dev('fault', { path: 'packs/open2', times: 1, ...fault });
  renderScreen(<OpenPackAnimation componentId="opening" pack={pack} />, store);
  const isSealed = () => items.packs.find(pack.id) !== undefined;
  const openings = () => connection.calls.filter((call) => call === 'POST packs/open2').length;
  return { isSealed, openings, store };
}

test('two quick taps lead to one reveal, with what the service answered', async () => {
  const { isSealed, store } = await showOpening();
  const stage = await screen.findByRole('button', { name: 'SKIP ANIMATION' });
  expect(store.getState().app.achievementsPaused).toBe(true);
  fireEvent.press(stage);
  fireEvent.press(stage);
  expect(isSealed()).toBe(false);
  expect(jest.mocked(viewPackContent).mock.calls).toEqual([
    [
      expect.objectContaining({
        componentId: 'opening',
        contents: { cards: expect.any(Array), stickers: expect.any(Array) },
      }),
    ],
  ]);
  screen.unmount();
  await waitFor(() => expect(store.getState().app.achievementsPaused).toBe(false));
});

test.each<[name: string, fault: object, sealed: boolean, texts: RegExp[]]>([
  ['a refusal', { kind: 'refuse', error: 'The vault is closed.' }, true, [/vault is closed/, /still sealed/]],
  ['a lost request', { kind: 'drop' }, true, [/connection was lost/, /still sealed/]],
  ['a lost answer', { kind: 'lose' }, false, [/has been opened/, /in your library/]],
])('%s says what became of the pack, and sends nothing again by itself', async (_, fault, sealed, texts) => {
  const { isSealed, openings } = await showOpening(fault);
  for (const text of texts) expect(await screen.findByText(text)).toBeTruthy();
  expect([isSealed(), openings()]).toEqual([sealed, 1]);

  if (sealed) {
    await act(async () => fireEvent.press(screen.getByText('TRY AGAIN')));
    await screen.findByRole('button', { name: 'SKIP ANIMATION' });
    expect([isSealed(), openings()]).toEqual([false, 2]);
  } else {
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
    fireEvent.press(screen.getByText('CLOSE'));
    expect(dismissModal).toHaveBeenCalledWith('opening');
  }
});
