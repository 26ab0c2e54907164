import { RIVAL } from '@service/world/seedUsers';
import { opensGame, picksRosterAndBans } from './challenging';
import { journey } from './frame/journey';

export default journey('Two players talk, and one challenges the other out of the chat', async (player) => {
  const rival = await player.another();
  await Promise.all([player.opensSignedIn(), rival.opensSignedIn(RIVAL)]);
  for (const phone of [player, rival]) {
    await opensGame(phone, 'pvp');
    await phone.sees('My Night Shift takes challenges');
  }
  const write = async (phone: typeof player, text: string) => {
    await phone.types('Type your message here', text);
    await phone.taps('Send');
  };
  await write(player, 'Does it take mine?');
  await rival.sees('Does it take mine?');
  await write(rival, 'Come on then');
  await player.sees('Come on then');
  await player.shows('chat');

  await player.taps('CHALLENGE, rival');
  await player.taps(/Night Shift/);
  await player.taps('SELECT ROSTER');
  await picksRosterAndBans(player, 'Quarry', 'Relay');
  await player.taps('SEND');
  await player.sees('Challenge sent!');
  await player.sees('Come on then');
  await rival.taps(/^CHALLENGES/);
  await rival.sees('First Five');
});
