import { act } from '@testing-library/react-native';

/** Runs what changes the screen, and waits until it has been drawn. */
export const settle = (change: () => unknown) =>
  act(async () => {
    await change();
  });
