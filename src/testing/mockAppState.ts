import { AppState, type AppStateStatus } from 'react-native';
import { settle } from './settle';

/**
 * Call this before the app opens. Returns a function that sends the app to the background or back to the foreground.
 */
export function mockAppState() {
  const listeners = new Set<(state: AppStateStatus) => void>();
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    const change = listener as (state: AppStateStatus) => void;
    listeners.add(change);
    return { remove: () => listeners.delete(change) } as never;
  });
  return async (...states: AppStateStatus[]) => {
    for (const state of states) {
      await settle(() => {
        for (const change of [...listeners]) change(state);
      });
    }
  };
}
