/*
 * Tests the hook with a mocked navigator that keeps its listeners in a set, so that `press` can
 * send a button event to whatever is subscribed at that moment.
 */
import { renderHook } from '@testing-library/react-native';
import { dismissAllModals } from '@/navigation/navigator';
import type { TopBarButtonEvent } from '@/navigation/types';
import { useCloseModal } from './useCloseModal';

/**
 * The name must start with `mock`: Jest moves `jest.mock` above the imports and rejects a factory
 * that refers to other outer variables.
 */
const mockListeners = new Set<(event: TopBarButtonEvent) => void>();

jest.mock('@/navigation/navigator', () => ({
  dismissAllModals: jest.fn(),
  onTopBarButtonPressed: (listener: (event: TopBarButtonEvent) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));

const press = (buttonId: string) => {
  for (const listener of mockListeners) listener({ buttonId, componentId: 'any' });
};

test('closes all modals on its own button only, and stops with the screen', () => {
  const { unmount } = renderHook(() => useCloseModal());
  press('search');
  expect(dismissAllModals).not.toHaveBeenCalled();
  press('closeModal');
  expect(dismissAllModals).toHaveBeenCalledTimes(1);
  unmount();
  press('closeModal');
  expect(dismissAllModals).toHaveBeenCalledTimes(1);
});

test('keeps the button and the handler that the screen began with', () => {
  const first = jest.fn();
  const later = jest.fn();
  const { rerender } = renderHook(
    (screen: { id: string; handler: () => void }) => useCloseModal(screen.id, screen.handler),
    {
      initialProps: { id: 'closeShop', handler: first },
    },
  );
  rerender({ id: 'closePack', handler: later });
  // The effect subscribes once, with the first id and handler in its closure. So after the
  // rerender, `closePack` does nothing and `closeShop` still calls `first`.
  press('closePack');
  press('closeShop');
  expect(first).toHaveBeenCalledTimes(1);
  expect(later).not.toHaveBeenCalled();
});
