import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setLook } from '@/core/look';
import { changeTabs } from '@/core/roots';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { registerScreens } from '@/navigation/navigator';
import { startSignedIn } from './startSignedIn';

/** Runs what changes the screen, and waits until it has been drawn. */
export const settle = (change: () => unknown) =>
  act(async () => {
    await change();
  });

/**
 * The app with a fresh service, signed in and opened at one place: `await openApp(() => openSelectSeason())`.
 * From there on a test presses and reads as somebody with the phone in hand. The Home tab stays empty, which
 * saves a second, unless it is what the test is about: then call this without an opener.
 */
export async function openApp(open?: () => unknown, ...options: Parameters<typeof startSignedIn>) {
  const started = await startSignedIn(...options);
  if (open) {
    const empty = { id: 'nuvra.home.screens.home', load: async () => ({ default: () => null }) } as const;
    registerScreens([empty], (screen) => screen);
  }
  setLook();
  render(<NavigatorRoot />);
  await settle(() => changeTabs(started.user));
  if (open) await settle(open);
  return started;
}

/** Presses the button with this label, as soon as it can be pressed. */
export async function press(name: string | RegExp): Promise<void> {
  const button = await screen.findByRole('button', { name, disabled: false });
  await settle(() => fireEvent.press(button));
}
