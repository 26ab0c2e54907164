import { act } from '@testing-library/react-native';

/** Makes a change, and waits until the screen shows it. */
export const settle = (change: () => unknown) =>
  act(async () => {
    await change();
  });
