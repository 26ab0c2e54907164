import type { User, UserListingsPage } from '@service/records';
import { RIVAL } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey(
  'A collector buys what a rival sells on the profile',
  async (player) => {
    const { service } = player;
    const [rival] = await service.reads<User[]>(`users/search?username=${RIVAL.username}`);
    const { market } = await service.reads<UserListingsPage>(
      `market/listed/users/${rival?.id}?type=card&categoryId=1`,
    );
    const [listing] = market;
    const mint = `${listing?.mintBatch}${listing?.mintNumber}`;

    // Once it has been sold there is no such listing.
    player.expectsError(/market\/listed\/\d+$/);
    await player.opensSignedIn();
    await player.opensScreen('nuvra.profile.screens.UserProfile', { userId: rival?.id }, 'bare');
    await player.taps(new RegExp(`^${mint}`));
    await player.shows('purchase');
    await player.taps(/^BUY NOW/i);
    await player.seesNoMore(mint);
    await player.taps('View all market listings');
    await player.sees('STICKERS');
    await player.seesNoMore(mint);
    await player.shows('all listings');
  },
  { isLean: true },
);
