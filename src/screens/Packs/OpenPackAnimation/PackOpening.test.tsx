import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { VideoView } from '@/platform/VideoView';
import { viewOpenPack } from '@/routes/packs';
import { imagesIn } from '@/testing/exampleCards';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { pressBack } from '@/testing/plainPages';

const PACK_WITHOUT_FILM = 'Last Call Pack';
const PACK_WITH_FILM = 'Diamond Pack 2022';

/** Milliseconds; absent: as long as the app waits. */
let mockPatience: number | undefined;
jest.mock('@/components/ui/useTimeout', () => {
  const { useTimeout } = jest.requireActual('@/components/ui/useTimeout');
  return {
    useTimeout: (isWaiting: boolean, run: () => void) => useTimeout(isWaiting, run, mockPatience),
  };
});
afterEach(() => {
  mockPatience = undefined;
});

async function showOpening(fault?: object, packName = PACK_WITHOUT_FILM) {
  const { connection, store, user } = await openApp(() => {});
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === packName);
  const pack = items.addPack(template?.id ?? 0, user.id);
  if (fault) await connection.dev('fault', { path: 'packs/open2', times: 1, ...fault });
  await settle(() => viewOpenPack(pack));
  const isSealed = () => items.packs.find(pack.id) !== undefined;
  const openings = () => connection.calls.filter((call) => call === 'POST packs/open2').length;
  return { connection, pack, isSealed, openings, store };
}

test('two quick taps lead to one reveal', async () => {
  const { isSealed, store } = await showOpening();
  const stage = await screen.findByRole('button', { name: 'SKIP ANIMATION' });
  expect(store.getState().app.achievementsPaused).toBe(true);
  await act(async () => {
    fireEvent.press(stage);
    fireEvent.press(stage);
  });
  await screen.findByText('Swipe To View Next Item');
  expect(screen.getAllByText('Swipe To View Next Item', { includeHiddenElements: true })).toHaveLength(1);
  expect(isSealed()).toBe(false);
  await press('SKIP TO SUMMARY');
  await press('CLOSE');
  await waitFor(() => expect(store.getState().app.achievementsPaused).toBe(false));
});

test('the built-in film begins once it is known which light it has', async () => {
  const { connection } = await showOpening({ path: 'card-template', kind: 'slow', seconds: 1 });
  await waitFor(() => expect(connection.calls.join()).toContain('GET card-template'));
  expect(screen.queryByRole('button', { name: 'SKIP ANIMATION' })).toBeNull();
  expect(await screen.findByRole('button', { name: 'SKIP ANIMATION' })).toBeTruthy();
});

test('a film that can’t be played gives way to the built-in one, which waits for no picture that hangs', async () => {
  jest.spyOn(Image, 'prefetch').mockReturnValue(new Promise(() => undefined));
  const { pack } = await showOpening(undefined, PACK_WITH_FILM);
  const film = await waitFor(() => screen.UNSAFE_getByType(VideoView));
  mockPatience = 50;
  await settle(() => film.props.onError?.(new Error('No film')));
  // The pack itself, which the built-in film cracks.
  const picture = `/art/pack/${pack.packTemplate.id}/image.png`;
  await waitFor(() => expect(imagesIn(screen.toJSON())).toContain(picture));
  await press('SKIP ANIMATION');
  await screen.findByText('Swipe To View Next Item');
});

test('"back" breaks off no opening, however long that takes, but leads out of one that has failed', async () => {
  const { connection, user } = await openApp(() => {});
  const pack = connection.world.items.addPack(1, user.id);
  const staysAfterBack = async () => {
    const { key } = shownScreen();
    await pressBack();
    return shownScreen().key === key;
  };
  await connection.dev('fault', { path: 'packs/open2', kind: 'refuse', times: 1 });
  const answer = holdNextAnswer('packs/open2');
  await settle(() => viewOpenPack(pack));
  expect(await staysAfterBack()).toBe(true);
  await settle(answer);
  await screen.findByText(/still sealed/);
  expect(await staysAfterBack()).toBe(false);

  await settle(() => viewOpenPack(pack));
  for (const [button, text] of [
    ['SKIP ANIMATION', 'Swipe To View Next Item'],
    ['SKIP TO SUMMARY', 'Pack Summary'],
  ] as const) {
    await press(button);
    await screen.findByText(text);
    expect(await staysAfterBack()).toBe(true);
  }
});

test('a pack that went another way meanwhile is not called opened', async () => {
  const { connection, user } = await openApp(() => {});
  const pack = connection.world.items.addPack(1, user.id);
  pack.isMarketList = true;
  await settle(() => viewOpenPack(pack));
  expect(await screen.findByText(/no longer in your unopened packs/)).toBeTruthy();
  expect(screen.queryByText(/has been opened|TRY AGAIN/)).toBeNull();
});

test('a pack of which nothing was known is called opened once that is certain', async () => {
  const { connection } = await showOpening({ path: 'packs/*', kind: 'lose', times: 100 });
  await screen.findByText(/Check your connection/);
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  expect(await screen.findByText('Your pack has been opened')).toBeTruthy();
});

test('a pack that an unanswered try opens late is called opened at the next one', async () => {
  const { connection, pack } = await showOpening({ kind: 'drop' });
  await screen.findByText(/still sealed/);
  connection.world.items.packs.remove(pack);
  await press('TRY AGAIN');
  expect(await screen.findByText('Your pack has been opened')).toBeTruthy();
});

test.each<[name: string, fault: object, sealed: boolean, texts: RegExp[]]>([
  ['a refusal', { kind: 'refuse', error: 'The vault is closed.' }, true, [/vault is closed/, /still sealed/]],
  ['a lost request', { kind: 'drop' }, true, [/onnection lost/, /still sealed/]],
  ['a lost answer', { kind: 'lose' }, false, [/has been opened/, /in your library/]],
])('%s says what became of the pack, and sends nothing again by itself', async (_, fault, sealed, texts) => {
  const { isSealed, openings } = await showOpening(fault);
  for (const text of texts) expect(await screen.findByText(text)).toBeTruthy();
  expect([isSealed(), openings()]).toEqual([sealed, 1]);

  if (sealed) {
    await press('TRY AGAIN');
    await screen.findByRole('button', { name: 'SKIP ANIMATION' });
    expect([isSealed(), openings()]).toEqual([false, 2]);
  } else {
    expect(screen.queryByText('TRY AGAIN')).toBeNull();
    await press('CLOSE');
    await waitFor(() => expect(screen.queryByText(/in your library/)).toBeNull());
  }
});
