/*
 * Calls the listener when the app becomes active from another state, until the returned function
 * is called.
 */
import { AppState } from 'react-native';

export function onForeground(listener: () => void): () => void {
  let last = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && last !== 'active') listener();
    last = state;
  });
  return () => subscription.remove();
}
