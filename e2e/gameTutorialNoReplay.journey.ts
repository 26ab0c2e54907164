import { journey } from './helpers/journey';
import { speedUpAnimations } from './helpers/speedUp';

export default journey('The tutorial continues if its match replay doesn’t load', async (user) => {
  await user.service.do('replay-fault', { kind: 'never loads' });
  await speedUpAnimations(user);
  await user.opensAppSignedIn();
  await user.opensScreen('nuvra.auth.onboarding.csgo.CsgoWatchGame', { emailVerified: true }, 'bare');
  await user.sees('INFERNO');
  await user.takesScreenshot('loading', { immediately: true });
  await user.taps('CONTINUE');
  await user.sees('First Blood!');
  await user.taps('ENTER NUVRA');
  await user.finds('Home', 'tab').waitFor();
});
