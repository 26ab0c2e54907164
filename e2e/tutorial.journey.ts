import { journey } from './helpers/journey';
import { speedUpAnimations, speedUpVideos } from './helpers/speedUp';
import { swipeAway } from './helpers/swipeAway';

export default journey(
  'New users can sign up with Apple and complete the streamers tutorial',
  async (user) => {
    const captcha = user.page.locator('iframe').last();
    await speedUpVideos(user);
    await speedUpAnimations(user);
    await user.opensApp();
    await user.taps(/Apple/);
    await user.taps('Streamers');
    await user.waitsForAnimations(captcha);
    await captcha.contentFrame().getByRole('button', { name: 'I am human' }).tap();
    await user.types('Username', 'moonwatcher');
    await user.taps('CONTINUE');

    await user.sees('Welcome, moonwatcher');
    await user.takesScreenshot('welcome');
    await user.taps('OPEN PACK');
    await user.taps('Swipe to view cards');
    await user.takesScreenshot('first card', { immediately: true });
    await swipeAway(user, ['MossyKnight', 'TeaAtFive', 'OtterChaos', 'quietstorm']);

    await user.sees('YOUR GOAL');
    await user.takesScreenshot('goal');
    await user.taps('OPEN ANOTHER PACK');
    await user.takesScreenshot('another pack');
    await user.taps('OPEN PACK');
    await user.taps('Swipe to view cards');
    await swipeAway(user, ['velvetcrit', 'FikaFriday', 'grandmadunk', 'quietstorm']);

    await user.takesScreenshot('dupe');
    await user.taps('VIEW TRADE');
    await user.takesScreenshot('trade');
    await user.taps('moonpilot');
    await user.takesScreenshot('confirmation');
    await user.taps('ACCEPT');
    await user.takesScreenshot('accepted', { immediately: true });
    await user.sees('89% COMPLETE');
    await user.takesScreenshot('progress');
    await user.taps('VIEW MARKET');
    await user.takesScreenshot('market');
    await user.taps(/FREE/);
    await user.taps('CONFIRM');
    await user.sees('You earned:');
    await user.takesScreenshot('success');
    await user.taps('NEXT');
    await user.finds('Home', 'tab').waitFor();
  },
);
