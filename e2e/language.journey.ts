import { journey } from './helpers/journey';

export default journey('Users can switch the app to German, to Arabic and back to English', async (user) => {
  await user.opensAppSignedIn();
  await user.swipes([10, 400], [200, 410]);
  await user.taps('App Language');
  await user.sees('Deutsche');
  await user.takesScreenshot('languages');

  // The service saves the language, but the response is lost. Choosing it again must work.
  user.expectsError(/ERR_/);
  await user.service.injectFault({ path: 'user/info', kind: 'lose', times: 1 });
  await user.taps('Deutsche');
  await user.sees('No connection');
  await user.taps('Deutsche');
  await user.sees('MEINE RANGLISTEN');
  // Labels for screen readers are translated too.
  await user.finds('Benutzersuche').waitFor();
  await user.finds('Sammlung', 'tab').waitFor();
  await user.takesScreenshot('German');

  await user.swipes([10, 400], [200, 410]);
  await user.sees('Abmelden');
  await user.takesScreenshot('German menu');
  await user.taps('App-Sprache');
  await user.taps('عربى');
  await user.finds('البحث عن مستخدم').waitFor();

  // After a restart, the app waits for the translations, even if they take four seconds.
  await user.page.route('**/sa-AR.json*', async (route) => {
    await user.page.waitForTimeout(4000);
    await route.continue();
  });
  await user.page.reload();
  await user.finds('البحث عن مستخدم').waitFor();
  await user.takesScreenshot('Arabic');

  // Even in Arabic, the layout stays left-to-right.
  const heading = user.page.getByText('تقويم المحتوى');
  const left = await heading.evaluate((element) => {
    const text = document.createRange();
    text.selectNodeContents(element);
    return text.getBoundingClientRect().left;
  });
  if (left > 40) throw new Error(`The heading starts ${left} points from the left`);

  await user.swipes([10, 400], [200, 410]);
  await user.taps('لغة التطبيق');
  await user.taps('English');
  await user.sees('MY LEADERBOARDS');
  await user.finds('User Search').waitFor();
});
