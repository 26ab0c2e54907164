import { waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';

/** Hears what the user is told: by notices, and by whatever `tell` is given. Needs Jest's own timers. */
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
    /** What is told next. */
    hear: async () => {
      await waitFor(() => expect(words).not.toEqual([]));
      return listen();
    },
    /** Lets time pass, and gives what is told meanwhile. */
    wait: async (time: number) => {
      await jest.advanceTimersByTimeAsync(time);
      return listen();
    },
  };
}
