import { hastensEntrances } from './frame/hurry';
import { journey } from './frame/journey';

export default journey('A first match is won though its replay never comes', async (player) => {
  await player.service.do('replay-fault', { kind: 'never loads' });
  await hastensEntrances(player);
  await player.opensSignedIn();
  await player.opensScreen('nuvra.auth.onboarding.csgo.CsgoWatchGame', { emailVerified: true }, 'bare');
  await player.sees('INFERNO');
  await player.shows('loading', { atOnce: true });
  await player.taps('CONTINUE');
  await player.sees('First Blood!');
  await player.taps('ENTER NUVRA');
  await player.finds('Home', 'tab').waitFor();
});
