import type { User } from '@service/records';
import { RIVAL } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey(
  'A collector compares, visits a rival and another above, and trades',
  async (player) => {
    await player.opensSignedIn();
    await player.taps('MY LEADERBOARDS');
    await player.sees('My Overall Stats');
    await player.shows('own stats');
    await player.taps('VIEW REGIONAL LEADERBOARD');
    await player.sees('Regional Leaderboard');
    await player.finds(/collector/).waitFor();
    await player.shows('regional board');
    await player.taps('Close');
    await player.taps('VIEW GLOBAL LEADERBOARD');

    await player.taps(/rival/);
    await player.sees('Follows you');
    await player.shows('profile');
    await player.taps('FOLLOWING');
    await player.taps('FOLLOW');
    await player.finds('FOLLOWING').waitFor();

    const [other] = await player.service.reads<User[]>('users/search?username=carefulcat');
    await player.opensScreen('nuvra.profile.screens.UserProfile', { userId: other?.id }, 'bare');
    await player.sees('carefulcat');
    await player.shows('another above');
    await player.taps('Close');
    await player.sees(RIVAL.username);

    await player.taps('View all badges');
    await player.sees('2021 Season');
    await player.shows('badges');
    await player.taps('First Shelf');
    await player.sees('Date Obtained');
    await player.shows('badge');
    await player.taps('Back');
    await player.taps('Back');

    await player.taps('TRADE');
    await player.sees('Create Trade');
    await player.shows('trade');
  },
  { isLean: true },
);
