/*
 * Checks that a user can always leave a placeholder, whether it was pushed, shown as a modal or
 * shown as an overlay. The screens are registered once, and each test starts from a new stack with
 * the root placeholder on top. `page` is the testing library's `screen`, renamed because the
 * navigator exports a `screen` too.
 */
import chevron from '@assets/images/icons/chevron_left.png';
import { fireEvent, screen as page, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import {
  push,
  registerScreens,
  screen,
  setDefaultOptions,
  setRoot,
  showModal,
  showOverlay,
} from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { settle } from '@/testing/settle';
import { placeholder } from './placeholder';

// The bar above a tab's root needs the store and the service.
jest.mock('../topBar/AppSubHeader', () => ({
  AppSubHeader: ({ children }: { children: ReactNode }) => children,
}));

/**
 * The id is what `push` in the stack case refers to.
 */
const root = screen('nuvra.packs.screens.home', {}, { id: 'root' });
/**
 * A function, so that each case opens a newly created screen.
 */
const next = () => screen('nuvra.packs.screens.OwnedPacks');

/** Waits for the screen with this title to be the one on top. */
const expectScreen = (title: string) => page.findByRole('header', { name: title });

beforeAll(() => {
  setDefaultOptions({
    background: '#000',
    topBar: { background: '#000', titleStyle: {}, buttonColor: '#fff', backIcon: chevron },
    bottomTabs: { background: '#000' },
    drawer: { beside: 30 },
    lateScreen: () => null,
  });
  registerScreens(
    [
      { id: 'nuvra.packs.screens.home', load: placeholder('Packs', { isRoot: true }) },
      { id: 'nuvra.packs.screens.OwnedPacks', load: placeholder('My Packs') },
    ],
    (content) => content,
  );
});

beforeEach(async () => {
  render(<NavigatorRoot />);
  await settle(() => setRoot({ stack: { screens: [root] } }));
  await expectScreen('Packs');
  // The root of a tab must not offer a way back, since there is nothing below it.
  expect(page.queryByText('GO BACK')).toBeNull();
});

// The openers are functions, because they may run only after `beforeEach` has set the root.
test.each([
  ['a stack', () => push('root', next())],
  ['a modal', () => showModal({ screens: [next()] })],
  ['an overlay', () => showOverlay({ screen: next() })],
])('leads back from %s', async (_, open) => {
  await settle(open);
  await expectScreen('My Packs');

  await settle(() => fireEvent.press(page.getByText('GO BACK')));
  await expectScreen('Packs');
});

test('closes with the button that its opener put into the top bar', async () => {
  // Here the way out is the opener's own button, not the placeholder's GO BACK.
  await settle(() => openModal(next(), { closeButtonId: 'closeOwnedPacksModal' }));

  await settle(() => fireEvent.press(page.getByRole('button', { name: 'Close' })));
  await expectScreen('Packs');
});
