import { UNVERIFIED } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey('A newcomer confirms the email address and gets in', async (player) => {
  await player.opens();
  await player.taps('SIGN IN TO MY ACCOUNT');
  await player.types('Email Address', UNVERIFIED.email);
  await player.types('Password', UNVERIFIED.password);
  await player.taps('CONTINUE');
  await player.sees('Confirm Email');
  await player.sees(/successfully sent to new@nuvra.test|check your inbox for an email/);
  await player.shows('code');

  const [mail] = await player.service.list<{ code: string }>('mails');
  // The field waits for the code: nobody has to touch it.
  await player.page.keyboard.type(mail?.code ?? '');
  await player.page.keyboard.press('Enter');
  await player.sees('Email Confirmed');
  await player.shows('confirmed');
  await player.finds('Home', 'tab').waitFor();
});
