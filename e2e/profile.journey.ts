/*
 * Goes from the leaderboards to a rival's profile, and from there to following, badges and a new
 * trade. Each step starts on the screen that the previous one left open, so every screen opened on
 * top of the profile has to be closed again.
 */
import type { User } from '@service/records';
import { RIVAL } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey(
  'Users can compare stats on leaderboards, follow other users and trade with them',
  async (user) => {
    await user.opensAppSignedIn();
    await user.taps('MY LEADERBOARDS');
    await user.sees('My Overall Stats');
    await user.takesScreenshot('own stats');
    await user.taps('VIEW REGIONAL LEADERBOARD');
    await user.sees('Regional Leaderboard');
    await user.finds(/collector/).waitFor();
    await user.takesScreenshot('regional leaderboard');
    await user.taps('Close');
    await user.taps('VIEW GLOBAL LEADERBOARD');

    await user.taps(/rival/);
    await user.sees('Follows you');
    await user.takesScreenshot('profile');
    // The rival is already followed, so the first tap unfollows and the second follows again.
    await user.taps('FOLLOWING');
    await user.taps('FOLLOW');
    await user.finds('FOLLOWING').waitFor();

    const [other] = await user.service.get<User[]>('users/search?username=carefulcat');
    // Opens a second profile above the first. Closing it must bring back the rival's, not this
    // user's.
    await user.opensScreen('nuvra.profile.screens.UserProfile', { userId: other?.id }, 'bare');
    await user.sees('carefulcat');
    await user.takesScreenshot('second profile');
    await user.taps('Close');
    await user.sees(RIVAL.username);

    await user.taps('View all badges');
    await user.sees('2021 Season');
    await user.takesScreenshot('badges');
    await user.taps('First Shelf');
    await user.sees('Date Obtained');
    await user.takesScreenshot('badge');
    // Twice: from the badge to the list, then to the profile with its TRADE button.
    await user.taps('Back');
    await user.taps('Back');

    await user.taps('TRADE');
    await user.sees('Create Trade');
    await user.takesScreenshot('trade');
  },
  { isLean: true },
);
