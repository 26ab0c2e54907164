/*
 * Spins the prize wheel twice, first normally and then with reduced motion, and checks that the
 * wheel never announces a prize whose image hasn't loaded. The prize is fixed through the service
 * before each spin, so that the texts are predictable. In between, it checks the layout.
 */
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

const SCREEN_HEIGHT = 844;
const SAFE_AREA = { top: 40, bottom: 48 };

async function spinWheel(user: User) {
  // Starts listening before the tap, because a request that finishes earlier would be missed.
  const image = user.page.waitForEvent('requestfinished', (request) =>
    request.url().includes('/card-template/render/'),
  );
  await user.taps(/SPIN THE WHEEL|BUY A SPIN/);
  // If the text wins the race, its `then` throws and the journey fails. If the image wins, the
  // text is awaited below.
  await Promise.race([
    image,
    user.sees("YOU'VE WON").then(() => {
      throw new Error('The wheel stopped before the image of the prize had loaded');
    }),
  ]);
  await user.sees("YOU'VE WON");
}

export default journey(
  'Users can spin the prize wheel for free and win cards',
  async (user) => {
    await user.hasSafeArea(SAFE_AREA);
    await user.service.do('next-prize', { user: 'collector', categoryId: 1, prize: 'Three cards' });
    // Otherwise, the spin would complete a quest, whose reward would cover the wheel.
    await user.service.do('end-quest-round', { user: 'collector', round: 'daily' });
    await user.opensAppSignedIn();
    await user.taps('FREE SPIN!');
    await user.sees('FREE SPIN AVAILABLE');
    await user.takesScreenshot('wheel');
    await spinWheel(user);
    await user.sees('1 of 3');
    await user.takesScreenshot('prize');
    const button = await user.finds('CONTINUE').boundingBox();
    // The button must end at 844 - 48 = 796 or higher. One at y 750 with a height of 50 ends at
    // 800 and fails.
    if (!button || button.y + button.height > SCREEN_HEIGHT - SAFE_AREA.bottom) {
      throw new Error('The phone’s own buttons cover CONTINUE');
    }
    await user.taps('CONTINUE');
    await user.sees(/FREE SPIN IN/);
    await user.sees('Three cards');
    await user.takesScreenshot('history');
    // This strip, from y 88 to 100, must have a single colour.
    const belowTitle = await user.readsPixels({ x: 60, y: SAFE_AREA.top + 48, width: 80, height: 12 });
    if (belowTitle.countColors() > 1) throw new Error('The wheel overlaps its title');
    await user.taps('Back');
    await user.sees('Content Calendar');

    // With the phone's reduced motion setting, the wheel must also wait for the prize's image.
    await user.page.emulateMedia({ reducedMotion: 'reduce' });
    await user.service.do('next-prize', { user: 'collector', categoryId: 1, prize: 'Three cards' });
    await user.page.reload();
    await user.taps(/^FREE SPIN/);
    await spinWheel(user);
  },
  { isLean: true },
);
