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
