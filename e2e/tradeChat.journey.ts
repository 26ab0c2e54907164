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

  // Several at once, one of them with a thousand lines: whoever reads the newest goes on doing so.
  const cat = Array.from({ length: 12 }, (_, count) => `Meow${' meow'.repeat(count * 5)}`);
  for (const text of [`My cat${'\n'.repeat(1000)}!`, ...cat, 'It wants to trade too']) {
    await player.service.do('rival-writes', { text });
  }
  await player.sees('It wants to trade too');
  // Until it lies still.
  await player.page.waitForTimeout(1000);
  await player.shows('tall message');
  const box = async (text: string) =>
    (await player.page.getByText(text).boundingBox()) ?? { y: 0, height: 0 };
  const [tall, newest] = [await box('My cat'), await box('It wants to trade too')];
  if (tall.height > 2000) throw new Error(`A message is ${tall.height} points high`);
  if (newest.y > 844) throw new Error(`The newest message stands at ${newest.y}`);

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
});
