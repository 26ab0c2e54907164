import { journey } from './frame/journey';
import type { Player } from './frame/Player';

const SCREEN = 844;
const BARS = { top: 40, bottom: 48 };

/** The won card's picture must be there when the wheel has stopped. */
async function turnsWheel(player: Player) {
  const hasPicture = player.page.waitForEvent('requestfinished', (request) =>
    request.url().includes('/card-template/render/'),
  );
  await player.taps(/SPIN THE WHEEL|BUY A SPIN/);
  await Promise.race([
    hasPicture,
    player.sees("YOU'VE WON").then(() => {
      throw new Error('The wheel has stopped, and the won card has no picture yet');
    }),
  ]);
  await player.sees("YOU'VE WON");
}

export default journey(
  'A collector takes the free spin and wins three cards',
  async (player) => {
    await player.hasBars(BARS);
    await player.service.do('next-prize', { user: 'collector', categoryId: 1, prize: 'Three cards' });
    // Otherwise this spin would also complete a quest, whose reward lies over the wheel.
    await player.service.do('end-quest-round', { user: 'collector', round: 'daily' });
    await player.opensSignedIn();
    await player.taps('FREE SPIN!');
    await player.sees('FREE SPIN AVAILABLE');
    await player.shows('wheel');
    await turnsWheel(player);
    await player.sees('1 of 3');
    await player.shows('prize');
    const button = await player.finds('CONTINUE').boundingBox();
    if (!button || button.y + button.height > SCREEN - BARS.bottom) {
      throw new Error('CONTINUE lies beneath the phone’s own buttons');
    }
    await player.taps('CONTINUE');
    await player.sees(/FREE SPIN IN/);
    await player.sees('Three cards');
    await player.shows('history');
    const belowTitle = await player.looks({ x: 60, y: BARS.top + 48, width: 80, height: 12 });
    if (belowTitle.countColours() > 1) throw new Error('The wheel runs into its title');
    await player.taps('Back');
    await player.sees('Content Calendar');

    // On a phone that shows little motion the wheel takes its time as well.
    await player.page.emulateMedia({ reducedMotion: 'reduce' });
    await player.service.do('next-prize', { user: 'collector', categoryId: 1, prize: 'Three cards' });
    await player.page.reload();
    await player.taps(/^FREE SPIN/);
    await turnsWheel(player);
  },
  { isLean: true },
);
