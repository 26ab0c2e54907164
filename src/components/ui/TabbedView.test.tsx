/*
 * Tests which tab `TabbedView` selects and when it takes over new props, using three tabs whose
 * pages show only a text. The helpers find tabs by role and accessible name, so the tests depend
 * on the tab bar being rendered too.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { TabbedView } from './TabbedView';

const page = (text: string) => () => <Text>{text}</Text>;
const cards = { key: 'cards', title: 'CARDS', tab: page('my cards') };
const packs = { key: 'packs', title: 'PACKS', tab: page('my packs') };
const offers = { key: 'offers', title: 'OFFERS', tab: page('my offers') };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Props = Partial<ComponentProps<typeof TabbedView>>;
/**
 * `tabs` comes before the spread, so a test can replace the three default tabs.
 */
const tabbed = (props: Props) => <TabbedView tabs={[cards, packs, offers]} {...props} />;
const open = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const selected = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

test('a tab’s content is rendered when the tab is first selected', () => {
  const handleIndexChange = jest.fn();
  render(tabbed({ initialTab: 1, handleIndexChange }));
  expect(screen.getByText('my packs')).toBeTruthy();
  expect(screen.queryByText('my cards')).toBeNull();

  open('CARDS');
  expect(screen.getByText('my cards')).toBeTruthy();
  // Only the press is reported, not the initial selection of tab 1.
  expect(handleIndexChange.mock.calls).toEqual([[0]]);
});

test('new titles, content and handlers are ignored until the tabs’ keys or `loading` change', () => {
  const before = jest.fn();
  const after = jest.fn();
  const renamed = [{ ...cards, title: 'STICKERS', tab: page('my stickers') }, packs, offers];
  const { rerender } = render(tabbed({ handleIndexChange: before }));

  // The keys are still cards, packs and offers, so the component isn't rendered again and pressing
  // PACKS reaches the old handler.
  rerender(tabbed({ tabs: renamed, handleIndexChange: after }));
  expect(screen.getByText('my cards')).toBeTruthy();
  open('PACKS');
  expect(before).toHaveBeenCalledWith(1);
  expect(after).not.toHaveBeenCalled();

  // The change of `loading` lets all the held-back props through at once: loaders replace the
  // pages, and the first tab answers to its new title and calls the new handler.
  rerender(tabbed({ tabs: renamed, handleIndexChange: after, loading: true }));
  expect(screen.queryByText('my packs')).toBeNull();
  open('STICKERS');
  expect(after).toHaveBeenCalledWith(0);
});

test('when the selected tab is removed, the first one is selected', () => {
  const { rerender } = render(tabbed({}));
  open('OFFERS');
  expect(selected()).toBe('OFFERS');
  // Index 2 no longer exists with two tabs, so the selection falls back to `initialTab`, which is
  // 0 by default.
  rerender(tabbed({ tabs: [cards, packs] }));
  expect(selected()).toBe('CARDS');
});

test('without tabs, there is a loader while loading, and nothing after that', () => {
  // `loading` is a number here, as with a count of requests: 1 shows the loader, 0 counts as
  // finished.
  const { rerender } = render(tabbed({ tabs: [], loading: 1 }));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  rerender(tabbed({ tabs: [], loading: 0 }));
  expect(screen.toJSON()).toBeNull();
});
