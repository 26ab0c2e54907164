import { journey } from './frame/journey';

export default journey('A collector takes the free spin and wins three cards', async (player) => {
  await player.service.do('next-prize', { user: 'collector', categoryId: 1, prize: 'Three cards' });
  // Otherwise this spin would also complete a quest, whose reward lies over the wheel.
  await player.service.do('end-quest-round', { user: 'collector', round: 'daily' });
  await player.opensSignedIn();
  await player.taps('FREE SPIN!');
  await player.sees('FREE SPIN AVAILABLE');
  await player.shows('wheel');
  await player.taps('SPIN THE WHEEL');
  await player.sees("YOU'VE WON");
  await player.sees('1 of 3');
  await player.shows('prize');
  await player.taps('CONTINUE');
  await player.sees(/FREE SPIN IN/);
  await player.sees('Three cards');
  await player.shows('history');
  await player.taps('Back');
  await player.sees('Content Calendar');
});
