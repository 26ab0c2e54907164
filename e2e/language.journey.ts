import { journey } from './frame/journey';

export default journey(
  'A collector reads the app in German, in Arabic, and in English again',
  async (player) => {
    await player.opensSignedIn();
    await player.swipes([10, 400], [200, 410]);
    await player.taps('App Language');
    await player.sees('Deutsche');
    await player.shows('languages');

    // The service knows of the choice, the app doesn't: another try makes up for it.
    player.expectsError(/ERR_/);
    await player.service.fault({ path: 'user/info', kind: 'lose', times: 1 });
    await player.taps('Deutsche');
    await player.sees('No connection');
    await player.taps('Deutsche');
    await player.sees('MEINE RANGLISTEN');
    // Screen readers hear it too.
    await player.finds('Benutzersuche').waitFor();
    await player.finds('Sammlung', 'tab').waitFor();
    await player.shows('German');

    await player.swipes([10, 400], [200, 410]);
    await player.sees('Abmelden');
    await player.shows('German menu');
    await player.taps('App-Sprache');
    await player.taps('عربى');
    await player.finds('البحث عن مستخدم').waitFor();

    // The next start waits for the texts, which come late.
    await player.page.route('**/sa-AR.json*', async (route) => {
      await player.page.waitForTimeout(4000);
      await route.continue();
    });
    await player.page.reload();
    await player.finds('البحث عن مستخدم').waitFor();
    await player.shows('Arabic');

    // The layout stays left-to-right.
    const heading = player.page.getByText('تقويم المحتوى');
    const left = await heading.evaluate((element) => {
      const text = document.createRange();
      text.selectNodeContents(element);
      return text.getBoundingClientRect().left;
    });
    if (left > 40) throw new Error(`The heading begins ${left} points from the left`);

    await player.swipes([10, 400], [200, 410]);
    await player.taps('لغة التطبيق');
    await player.taps('English');
    await player.sees('MY LEADERBOARDS');
    await player.finds('User Search').waitFor();
  },
);
