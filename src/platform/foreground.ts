import { AppState } from 'react-native';

/** Calls the listener whenever the app returns to the foreground. Returns a function that removes it. */
export function onForeground(listener: () => void): () => void {
  let last = AppState.currentState;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && last !== 'active') listener();
    last = state;
  });
  return () => subscription.remove();
}
