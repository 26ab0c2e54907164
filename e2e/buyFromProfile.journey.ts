import type { User, UserListingsPage } from '@service/records';
import { RIVAL } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey(
  'Users can buy cards that are for sale on a profile',
  async (user) => {
    const { service } = user;
    const [rival] = await service.get<User[]>(`users/search?username=${RIVAL.username}`);
    const { market } = await service.get<UserListingsPage>(
      `market/listed/users/${rival?.id}?type=card&categoryId=1`,
    );
    const [listing] = market;
    const mint = `${listing?.mintBatch}${listing?.mintNumber}`;

    // After the sale, the service responds with an error for this listing.
    user.expectsError(/market\/listed\/\d+$/);
    await user.opensAppSignedIn();
    await user.opensScreen('nuvra.profile.screens.UserProfile', { userId: rival?.id }, 'bare');
    await user.taps(new RegExp(`^${mint}`));
    await user.takesScreenshot('purchase');
    await user.taps(/^BUY NOW/i);
    await user.noLongerSees(mint);
    await user.taps('View all market listings');
    await user.sees('STICKERS');
    await user.noLongerSees(mint);
    await user.takesScreenshot('all listings');
  },
  { isLean: true },
);
