import { RIVAL } from '@service/world/seedUsers';
import { openGame, pickRosterAndBans } from './challenges';
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

export default journey('Users can chat and challenge each other from the chat', async (user) => {
  const rival = await user.addsPhone();
  await Promise.all([user.opensAppSignedIn(), rival.opensAppSignedIn(RIVAL)]);
  for (const one of [user, rival]) {
    await openGame(one, 'pvp');
    await one.sees('My Night Shift takes challenges');
  }
  const write = async (sender: User, text: string) => {
    await sender.types('Type your message here', text);
    await sender.taps('Send');
  };
  await write(user, 'Does it take mine?');
  await rival.sees('Does it take mine?');
  await write(rival, 'Come on then');
  await user.sees('Come on then');
  await user.takesScreenshot('chat');

  await user.taps('CHALLENGE, rival');
  await user.taps(/Night Shift/);
  await user.taps('SELECT ROSTER');
  await pickRosterAndBans(user, 'Quarry', 'Relay');
  await user.taps('SEND');
  await user.sees('Challenge sent!');
  await user.sees('Come on then');
  await rival.taps(/^CHALLENGES/);
  await rival.sees('First Five');
});
