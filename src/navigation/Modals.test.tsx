/*
 * Tests how modals and overlays open, cover each other and close, by calling the navigator's
 * functions and then looking for what a user could find on the page. A modal's transition is
 * replaced by a promise that the tests end by hand, so they can also look at the state in between.
 * Before each test, a stack with the page 'one' is started. Pages report when they are mounted and
 * shown to the shared list `told`, whose order some tests compare.
 */
import { fireEvent, screen as page } from '@testing-library/react-native';
import { plainPage, startPlain, told } from '@/testing/plainPages';
import { settle } from '@/testing/settle';
import {
  dismissAllModals,
  dismissBlockingOverlays,
  dismissModal,
  dismissOverlay,
  onceOverlaysClose,
  push,
  registerScreens,
  setRoot,
  showModal,
  showOverlay,
  useCloseModal,
} from './navigator';
import { openModal } from './open';
import type { ScreenId } from './types';

/** The transitions of modals that are running, which take half a second on phones. Call one to end it. */
const mockTransitions: (() => void)[] = [];
// The promise stays pending until a test calls the stored `resolve`. The array's name must start
// with `mock`: Jest lifts this call above the imports and rejects factories that use other outside
// variables.
jest.mock('./modalTransition', () => ({
  modalTransition: () => new Promise<void>((resolve) => mockTransitions.push(resolve)),
}));
const endTransitions = () =>
  settle(() => {
    // `splice(0)` empties the list before the first call, so no transition is ended twice, and one
    // that starts meanwhile waits for the next call.
    for (const end of mockTransitions.splice(0)) end();
  });

beforeEach(async () => {
  // A test may finish without ending its transitions, so that is done here before the next root
  // starts.
  await endTransitions();
  await startPlain({ stack: { screens: [plainPage('one')] } });
});

test('each modal has its own stack, and dismissing one also dismisses the modals above it', async () => {
  await settle(() => {
    showModal({ screens: [plainPage('first')], presentation: 'fullScreen' });
  });
  await settle(() => {
    showModal({ id: 'SecondModal', screens: [plainPage('second')], presentation: 'overFullScreen' });
    push('SecondModal', plainPage('third'));
  });
  expect(page.getByText('third')).toBeTruthy();

  const gone = jest.fn();
  await settle(() => void dismissModal('first').then(gone));
  expect(page.getByText('one')).toBeTruthy();
  expect(page.queryByText(/second/)).toBeNull();
  // The pages are gone at once, but the promise only resolves when the transition has ended.
  expect(gone).not.toHaveBeenCalled();
  await endTransitions();
  expect(gone).toHaveBeenCalled();

  // Pressing a close button twice dismisses twice, which must do no harm.
  await settle(() => void dismissModal('first'));
  await settle(() => void dismissAllModals());
  expect(page.getByText('one')).toBeTruthy();
});

test('if two modals are opened at once, only the first one opens, unless `severalAtOnce` is set', async () => {
  await settle(() => {
    showModal({ screens: [plainPage('first')] });
    showModal({ screens: [plainPage('second')] });
  });
  expect(page.getByText('first')).toBeTruthy();
  expect(page.queryByText(/second/)).toBeNull();

  // A link closes all modals and opens another one right away. The closed ones must not prevent that.
  await settle(() => {
    showModal({ screens: [plainPage('third')] });
    void dismissAllModals();
    showModal({ screens: [plainPage('fourth')] });
    showModal({ screens: [plainPage('news')], severalAtOnce: true });
  });
  expect(page.getByText('news')).toBeTruthy();
  // Dismissing 'news' uncovers 'fourth', so both had opened, one above the other.
  await settle(() => void dismissModal('news'));
  expect(page.getByText('fourth')).toBeTruthy();
});

const ASKS = 'test.asks' as ScreenId;
const ask = jest.fn();
/** Handles the close button itself, for example to ask the user for confirmation. */
function Asks() {
  useCloseModal(ask);
  return null;
}
/**
 * `getByLabelText` throws on several matches, so this also checks that the close buttons of
 * covered modals are out of reach.
 */
const close = () => settle(() => fireEvent.press(page.getByLabelText('Close')));

test('a close button closes its modal, unless the screen handles the press', async () => {
  registerScreens([{ id: ASKS, load: async () => ({ default: Asks }) }], (content) => content);

  await settle(() => {
    openModal({ name: ASKS, id: 'asks', props: {}, options: {} }, { title: 'Asks' });
    openModal(plainPage('below'), { closeButtonId: 'closeRosters' });
  });
  await settle(() => {
    openModal(plainPage('above'), { closeButtonId: 'closeRosters' });
    push('above', plainPage('last', {}, { topBar: { title: 'Last' } }));
  });
  // From the top, the modals are now 'above' with 'last' on its stack, then 'below', then 'asks'.
  // Back removes 'last', the first two closes remove 'above' and 'below', and the third reaches
  // `ask`, which closes nothing.
  await settle(() => fireEvent.press(page.getByLabelText('Back')));
  await close();
  expect(page.getByText('below')).toBeTruthy();
  await close();
  expect(ask).not.toHaveBeenCalled();
  await close();
  expect(ask).toHaveBeenCalledTimes(1);
  expect(page.getByText('Asks')).toBeTruthy();
});

test('an overlay blocks touches on the screen below, unless `passTouches` is set', async () => {
  await settle(() => void showOverlay({ screen: plainPage('notice'), passTouches: true }));
  expect(told).toEqual(['mount notice', 'shown notice']);
  // Climbs from the text to the nearest ancestor that sets `pointerEvents`, and gives undefined if
  // there is none.
  const touches = (text: string) => {
    let node = page.getByText(text).parent?.parent;
    while (node && node.props.pointerEvents === undefined) node = node.parent;
    return node?.props.pointerEvents;
  };
  expect(touches('notice')).toBe('box-none');

  await settle(() => void showOverlay({ screen: plainPage('question') }));
  expect(touches('question')).toBe('auto');
  // A toast lets touches through, so it doesn't count as blocking and outlives this call, but not
  // the new root below.
  await settle(dismissBlockingOverlays);
  expect(page.queryByText('question')).toBeNull();
  expect(page.getByText('notice')).toBeTruthy();

  await settle(() => setRoot({ screen: plainPage('other') }));
  expect(page.queryByText('notice')).toBeNull();
});

test('pressing two rows at once opens only one dialog', async () => {
  const ask = (text: string) => showOverlay({ screen: { ...plainPage(text), id: undefined } });
  await settle(() => ['Sell this?', 'Sell that?'].forEach(ask));
  expect(page.getByText('Sell this?')).toBeTruthy();
  expect(page.queryByText('Sell that?')).toBeNull();
  await settle(dismissBlockingOverlays);
  await settle(() => void ask('Sell that?'));
  expect(page.getByText('Sell that?')).toBeTruthy();
});

test('a toast stays on top when a dialog opens after it', async () => {
  await settle(() => void showOverlay({ screen: plainPage('notice'), passTouches: true }));
  await settle(() => void showOverlay({ screen: plainPage('question') }));
  // Matches come in the order of the tree, where a later overlay is drawn above an earlier one.
  // The toast was opened first but must come last.
  const texts = page.getAllByText(/notice|question/).map(({ props }) => props.children);
  expect(texts).toEqual(['question', 'notice']);
});

/* On iPhones, whatever opens last is on top, both modals and overlays. */

test('when a modal opens, a toast moves above it, but a dialog isn’t mounted again', async () => {
  await settle(() => {
    showOverlay({ screen: plainPage('notice'), passTouches: true });
    showOverlay({ screen: plainPage('question') });
  });
  // Emptied in place, because the test pages write to this same array.
  told.length = 0;
  await settle(() => showModal({ screens: [plainPage('modal')] }));
  await endTransitions();
  // 'mount question' must be missing: a dialog that is mounted again would lose what the user has
  // typed.
  expect(told.filter((event) => event.startsWith('mount'))).toEqual(['mount modal', 'mount notice']);
});

test('a dialog waits until the modal below has opened, and `onceOverlaysClose` until the dialog is closed', async () => {
  await settle(() => {
    showModal({ screens: [plainPage('modal')] });
    showOverlay({ screen: plainPage('question') });
  });
  expect(page.queryByText('question')).toBeNull();
  await endTransitions();
  expect(page.getByText('question')).toBeTruthy();

  await settle(() => onceOverlaysClose(() => showModal({ screens: [plainPage('news')] })));
  expect(page.queryByText('news')).toBeNull();
  await settle(() => dismissOverlay('question'));
  expect(page.getByText('news')).toBeTruthy();
});
