import { UNVERIFIED } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey('New users can confirm their email address and sign in', async (user) => {
  await user.opensApp();
  await user.taps('SIGN IN TO MY ACCOUNT');
  await user.types('Email Address', UNVERIFIED.email);
  await user.types('Password', UNVERIFIED.password);
  await user.taps('CONTINUE');
  await user.sees('Confirm Email');
  await user.sees(/successfully sent to new@nuvra.test|check your inbox for an email/);
  await user.takesScreenshot('code');

  const [mail] = await user.service.list<{ code: string }>('mails');
  // The code field is already focused, so typing works without a tap.
  await user.page.keyboard.type(mail?.code ?? '');
  await user.page.keyboard.press('Enter');
  await user.sees('Email Confirmed');
  await user.takesScreenshot('confirmed');
  await user.finds('Home', 'tab').waitFor();
});
