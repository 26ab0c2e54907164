/*
 * Follows the way from the menu to the support form, sends a request to delete the account and
 * checks that the service received it under the right name.
 */
import { journey } from './helpers/journey';

export default journey('Users can ask support to delete their account', async (user) => {
  await user.opensAppSignedIn();
  await user.taps(/menu/i);
  await user.taps('Want to Delete Your Account?');
  await user.taps('CONFIRM');
  await user.sees('Contact support here to delete your account.');
  await user.takesScreenshot('support');

  // The form is a document of its own inside an iframe, so locators of the page itself don't reach
  // its fields.
  const form = user.page.frameLocator('iframe');
  await form.getByText('You’re writing as collector.').waitFor();
  await form.getByLabel('Your request').fill('Please delete my account.');
  await form.getByRole('button', { name: 'Send' }).tap();
  await form.getByText('Thank you.').waitFor();
  const [request] = await user.service.list<{ from: string; text: string }>('support-requests');
  if (request?.from !== 'collector') throw new Error('Support did not receive the request');
  // Closing the form must lead back to the menu, where signing out is offered.
  await user.taps('Close');
  await user.sees('Sign Out');
});
