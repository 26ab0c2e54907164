import { journey } from './frame/journey';

export default journey('A collector wants the account deleted and is led to the support', async (player) => {
  await player.opensSignedIn();
  await player.taps(/menu/i);
  await player.taps('Want to Delete Your Account?');
  await player.taps('CONFIRM');
  await player.sees('Please ask our support here to delete your account.');
  await player.shows('support');

  const page = player.page.frameLocator('iframe');
  await page.getByText('You write as collector.').waitFor();
  await page.getByLabel('Your request').fill('Please delete my account.');
  await page.getByRole('button', { name: 'Send' }).tap();
  await page.getByText('Thank you.').waitFor();
  const [request] = await player.service.list<{ from: string; text: string }>('support-requests');
  if (request?.from !== 'collector') throw new Error('The request has not arrived');
  await player.taps('Close');
  await player.sees('Sign Out');
});
