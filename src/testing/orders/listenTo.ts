import { waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';

/** Collects the texts of new toasts, and all texts that are passed to `tell`. Needs Jest's fake timers. */
export function listenTo(store: AppStore) {
  const words: string[] = [];
  const tell = (what: string) => void words.push(what);
  let known = store.getState().notifications;
  store.subscribe(() => {
    const { notifications } = store.getState();
    const news = notifications.filter((toast) => !known.includes(toast));
    known = notifications;
    for (const { title, subtitle } of news) tell(`${title}: ${subtitle}`);
  });
  const listen = () => words.splice(0).join(' + ');
  return {
    tell,
    hear: async () => {
      await waitFor(() => expect(words).not.toEqual([]));
      return listen();
    },
    /** Lets time pass, and returns all messages since the last call of `hear` or `wait`, joined with ' + '. */
    wait: async (time: number) => {
      await jest.advanceTimersByTimeAsync(time);
      return listen();
    },
  };
}
