import { act } from '@testing-library/react-native';

/** Makes a change, and waits until React has rendered it. */
export const settle = (change: () => unknown) =>
  act(async () => {
    await change();
  });
