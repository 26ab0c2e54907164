/*
 * Runs the app against a simulated service and opens packs through the real navigation. Most
 * setups go through `showOpening`, which adds a pack, arranges a fault for the open request and
 * then shows the screen. The tests cover the way from animation to summary, the fallbacks for slow
 * or broken media, the back button, and what the user is told after each kind of failure. Both the
 * texts on screen and the service's own list of packs are checked, because the two must agree.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { VideoView } from '@/platform/VideoView';
import { viewOpenPack } from '@/routes/packs';
import { imagesIn } from '@/testing/exampleCards';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { pressBack } from '@/testing/plainPages';

/**
 * The names select templates from the simulated catalogue. They decide whether a test gets the
 * built-in animation or a video first.
 */
const PACK_WITHOUT_VIDEO = 'Last Call Pack';
const PACK_WITH_VIDEO = 'Diamond Pack 2022';

/** Replaces the app's timeout, in milliseconds. */
let mockTimeout: number | undefined;
// Jest moves this call above the imports, and its factory may refer to an outer variable only if
// the name starts with "mock". The variable is read at each call of the hook, so a test can
// shorten the timeout halfway through.
jest.mock('@/components/ui/useTimeout', () => {
  const { useTimeout } = jest.requireActual('@/components/ui/useTimeout');
  return {
    useTimeout: (isWaiting: boolean, run: () => void, timeout?: number) =>
      useTimeout(isWaiting, run, mockTimeout ?? timeout),
  };
});
// Without this, a shortened timeout would carry over into the tests that follow.
afterEach(() => {
  mockTimeout = undefined;
});

/**
 * The fault must be set before the screen is shown, because the pack is opened on mount. `fault`
 * is spread last, so it can replace the default path and count: `{ kind: 'drop' }` hits the first
 * open request, while a `path` of its own targets another one.
 */
async function showOpening(fault?: object, packName = PACK_WITHOUT_VIDEO) {
  const { connection, store, user } = await openApp(() => {});
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === packName);
  const pack = items.addPack(template?.id ?? 0, user.id);
  if (fault) await connection.dev('fault', { path: 'packs/open2', times: 1, ...fault });
  await settle(() => viewOpenPack(pack));
  // Asks the service's data, not the screen, so it tells whether the pack was really opened.
  const isSealed = () => items.packs.find(pack.id) !== undefined;
  const openings = () => connection.calls.filter((call) => call === 'POST packs/open2').length;
  return { connection, pack, isSealed, openings, store };
}

test('a double tap opens only one reveal', async () => {
  const { isSealed, store } = await showOpening();
  const stage = await screen.findByRole('button', { name: 'SKIP ANIMATION' });
  expect(store.getState().app.achievementsPaused).toBe(true);
  // Both presses happen within one `act`, so the second one reaches the button before the app has
  // re-rendered without it.
  await act(async () => {
    fireEvent.press(stage);
    fireEvent.press(stage);
  });
  await screen.findByText('Swipe To View Next Item');
  // Hidden elements are included because a second reveal could lie underneath the first and would
  // otherwise go uncounted.
  expect(screen.getAllByText('Swipe To View Next Item', { includeHiddenElements: true })).toHaveLength(1);
  expect(isSealed()).toBe(false);
  await press('SKIP TO SUMMARY');
  await press('CLOSE');
  await waitFor(() => expect(store.getState().app.achievementsPaused).toBe(false));
});

test('the built-in animation starts once the color of its light is known', async () => {
  const { connection } = await showOpening({ path: 'card-template', kind: 'slow', seconds: 1 });
  // This request shows that the pack's contents have arrived. From here on, the missing button is
  // due to the slow template and not to the opening itself.
  await waitFor(() => expect(connection.calls.join()).toContain('GET card-template'));
  expect(screen.queryByRole('button', { name: 'SKIP ANIMATION' })).toBeNull();
  expect(await screen.findByRole('button', { name: 'SKIP ANIMATION' })).toBeTruthy();
});

test('if a video can’t be played, the built-in animation starts, even if an image never finishes loading', async () => {
  // A promise that never resolves keeps the images loading for good, so the animation can start
  // only through the timeout.
  jest.spyOn(Image, 'prefetch').mockReturnValue(new Promise(() => undefined));
  const { pack } = await showOpening(undefined, PACK_WITH_VIDEO);
  const video = await waitFor(() => screen.UNSAFE_getByType(VideoView));
  // Set once the video is on screen. The render caused by the error then passes 50 ms to the
  // timeout.
  mockTimeout = 50;
  await settle(() => video.props.onError?.(new Error('No video')));
  // The built-in animation shows the pack's image.
  const image = `/art/pack/${pack.packTemplate.id}/image.png`;
  await waitFor(() => expect(imagesIn(screen.toJSON())).toContain(image));
  await press('SKIP ANIMATION');
  await screen.findByText('Swipe To View Next Item');
});

test('the back button does nothing while a pack is opened, and closes the screen if that has failed', async () => {
  const { connection, user } = await openApp(() => {});
  const pack = connection.world.items.addPack(1, user.id);
  const staysAfterBack = async () => {
    // Compares the keys of the shown screen before and after, so the result is true if the press
    // was swallowed.
    const { key } = shownScreen();
    await pressBack();
    return shownScreen().key === key;
  };
  await connection.dev('fault', { path: 'packs/open2', kind: 'refuse', times: 1 });
  // Holds the answer back, which gives the test time to press the back button while the request is
  // still under way.
  const answer = holdNextAnswer('packs/open2');
  await settle(() => viewOpenPack(pack));
  expect(await staysAfterBack()).toBe(true);
  await settle(answer);
  await screen.findByText(/still sealed/);
  expect(await staysAfterBack()).toBe(false);

  // The fault applied to one request, so this second opening of the same pack succeeds.
  await settle(() => viewOpenPack(pack));
  // The order matters: each button exists only on the page that the previous step has led to.
  for (const [button, text] of [
    ['SKIP ANIMATION', 'Swipe To View Next Item'],
    ['SKIP TO SUMMARY', 'Pack Summary'],
  ] as const) {
    await press(button);
    await screen.findByText(text);
    expect(await staysAfterBack()).toBe(true);
  }
});

test('a pack that was listed in the meantime isn’t reported as opened', async () => {
  const { connection, user } = await openApp(() => {});
  const pack = connection.world.items.addPack(1, user.id);
  // Makes the service refuse the opening and also keeps the check from finding the pack. No
  // response was lost, so the state is 'gone' and not 'opened'.
  pack.isMarketList = true;
  await settle(() => viewOpenPack(pack));
  expect(await screen.findByText(/no longer in your unopened packs/)).toBeTruthy();
  expect(screen.queryByText(/has been opened|TRY AGAIN/)).toBeNull();
});

test('a pack is reported as opened only once that is certain', async () => {
  // The wildcard hits the check as well as the opening, so the first result is 'unknown'. After
  // the faults are cleared, the retry fails because the pack is already open, and the check no
  // longer finds it. The lost response is still remembered, which turns 'gone' into 'opened'.
  const { connection } = await showOpening({ path: 'packs/*', kind: 'lose', times: 100 });
  await screen.findByText(/Check your connection/);
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  expect(await screen.findByText('Your pack has been opened')).toBeTruthy();
});

test('a pack that was opened by a late request is reported as opened on the next try', async () => {
  const { connection, pack } = await showOpening({ kind: 'drop' });
  await screen.findByText(/still sealed/);
  // Acts as the late request: the pack vanishes after the check has found it. The retry then fails
  // for another reason, but the earlier connection failure still counts.
  connection.world.items.packs.remove(pack);
  await press('TRY AGAIN');
  expect(await screen.findByText('Your pack has been opened')).toBeTruthy();
});

// `sealed` is the state expected at the service. A dropped request never gets there, whereas a
// lost response means the pack was opened although the app saw an error.
test.each<[name: string, fault: object, sealed: boolean, texts: RegExp[]]>([
  ['a refusal', { kind: 'refuse', error: 'The vault is closed.' }, true, [/vault is closed/, /still sealed/]],
  ['a lost request', { kind: 'drop' }, true, [/onnection lost/, /still sealed/]],
  ['a lost response', { kind: 'lose' }, false, [/has been opened/, /in your library/]],
])(
  'after %s, the app says whether the pack was opened, and doesn’t retry by itself',
  async (_, fault, sealed, texts) => {
    const { isSealed, openings } = await showOpening(fault);
    for (const text of texts) expect(await screen.findByText(text)).toBeTruthy();
    // A count of 1 proves that no second request was sent without the user asking for it.
    expect([isSealed(), openings()]).toEqual([sealed, 1]);

    if (sealed) {
      await press('TRY AGAIN');
      await screen.findByRole('button', { name: 'SKIP ANIMATION' });
      // The fault is used up, so the retry opens the pack and brings the count to 2.
      expect([isSealed(), openings()]).toEqual([false, 2]);
    } else {
      expect(screen.queryByText('TRY AGAIN')).toBeNull();
      await press('CLOSE');
      await waitFor(() => expect(screen.queryByText(/in your library/)).toBeNull());
    }
  },
);
