import { RIVAL } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey('Two collectors talk about a trade on two phones', async (player) => {
  const rival = await player.another();
  await Promise.all([player.opensSignedIn(), rival.opensSignedIn(RIVAL)]);
  const write = async (phone: typeof player, text: string) => {
    await phone.types('Type your message here', text);
    await phone.taps('Send');
  };

  for (const phone of [player, rival]) {
    await phone.taps('Trading');
    await phone.taps('TRADE CHAT');
    await phone.sees('Who collects stickers?');
  }
  await write(player, 'I do!');
  await rival.sees('I do!');
  await write(rival, 'Then have a look at your offers');
  await player.sees('Then have a look at your offers');
  await player.shows('general room');

  // The text is sent: what comes and goes later must not call the phone's keyboard for it.
  await player.service.do('live-event', { user: 'collector', type: 'fullscreen-alert' });
  await player.taps('CLOSE ME');
  await player.seesNoMore('CLOSE ME');
  await player.page.locator(':focus').waitFor();
  if (await player.page.locator('textarea:focus').count()) throw new Error('The keyboard is back');

  const box = async (text: string) =>
    (await player.page.getByText(text).boundingBox()) ?? { x: 0, y: 0, height: 0 };
  // A finger that rests on a message may have it copied. Letting go is no answer yet.
  const { x, y: top } = await box('Then have a look at your offers');
  await player.swipes([x, top], [x, top], { steps: 50 });
  await player.taps('Cancel');
  await player.service.do('rival-writes', { text: `My cat${'\n'.repeat(1000)}!` });
  // Before others come: what is far out of sight isn't drawn.
  const { height } = await box('My cat');
  if (height < 1000 || height > 2000) throw new Error(`A message is ${height} points high`);

  // Several at once: whoever reads the newest goes on doing so.
  const cat = Array.from({ length: 12 }, (_, count) => `Meow${' meow'.repeat(count * 5)}`);
  for (const text of [...cat, 'It wants to trade too']) await player.service.do('rival-writes', { text });
  await player.sees('It wants to trade too');
  // Until it lies still.
  await player.page.waitForTimeout(1000);
  await player.shows('newest messages');
  const { y } = await box('It wants to trade too');
  if (y > 844) throw new Error(`The newest message stands at ${y}`);

  for (const phone of [player, rival]) await phone.taps('Close');
  await rival.taps('OUTGOING');
  await rival.taps(/^You have sent an offer to/);
  await rival.taps('Trade Chat, collector');
  await player.taps(/^rival has sent an offer/);
  await player.taps('Trade Chat, rival');
  await write(rival, 'Two stickers for one pack?');
  await player.sees('Two stickers for one pack?');
  await player.shows('private room');
  await write(player, 'Deal');
  await rival.sees('Deal');

  // Whoever leaves while writing finds no ring around what a finger has tapped.
  await player.page.getByLabel('Type your message here').last().tap();
  await player.page.keyboard.type('But');
  await player.acceptBackPress();
  await player.finds('Trade Chat, rival').and(player.page.locator(':focus')).waitFor();
  if (await player.page.locator(':focus-visible').count()) throw new Error('A ring is drawn');
});
