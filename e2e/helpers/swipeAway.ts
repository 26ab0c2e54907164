import type { User } from './User';

/** How long to wait for a swiped card to disappear, in milliseconds. */
const SWIPE_TIMEOUT = 3000;

/** A card that slides back is swiped again. */
export async function swipeAway(user: User, names: string[]) {
  for (const name of names) {
    await user.sees(name);
    const swipe = () => user.swipes([300, 420], [40, 400], { immediately: true, steps: 5 });
    await swipe();
    await user.noLongerSees(name, SWIPE_TIMEOUT).catch(swipe);
  }
}
