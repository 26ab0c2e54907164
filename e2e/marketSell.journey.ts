import type { Card, MarketListing } from '@service/records';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { LocalService } from './helpers/LocalService';

/**
 * A card that can be sold, and its player's name. The user has no other listing with this player, so the test can find
 * the listing by the name.
 */
async function findCardToSell(service: LocalService): Promise<{ id: number; name: string }> {
  const { id: userId } = await service.get<{ id: number }>('user/info');
  const { cards } = await service.get<{ cards: Card[] }>(
    `cards/owned/users/${userId}/?categoryId=1&season=2022&page=1`,
  );
  const listed = await Promise.all(
    [1, 2].map((page) =>
      service.get<{ market: MarketListing[] }>(
        `market/listed/users/${userId}/?type=card&categoryId=1&page=${page}`,
      ),
    ),
  );
  const names = listed.flatMap(({ market }) => market.map(({ card }) => card?.cardTemplate?.player?.handle));
  for (const { id, status } of cards) {
    if (status !== 'available') continue;
    const { cardTemplate } = await service.get<Card>(`cards/${id}`);
    const name = cardTemplate?.player?.handle;
    if (name && !names.includes(name)) return { id, name };
  }
  throw new Error('There is no card to sell');
}

export default journey(
  'Users can list a card on the market, change its price and sell it',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    const { id, name } = await findCardToSell(service);
    const { usd } = await fetchInventory(service);
    await user.sees(`$${usd}`);

    await user.opensScreen('nuvra.collection.screens.ViewCard', { cardId: id }, 'bare');
    await user.taps('List on Market');
    await user.types('LIST PRICE', '12,5');
    await user.takesScreenshot('price');
    await user.taps('LIST ON MARKET');
    await user.sees(/^You are listing/);
    await user.takesScreenshot('confirmation');
    await user.taps('CONTINUE');
    await user.noLongerSees('LIST PRICE');

    await user.taps('Market');
    await user.taps('MANAGE LISTINGS');
    // The new listing may be anywhere in the list, so scroll until it's visible.
    const price = user.page.getByLabel(`CURRENT PRICE, ${name}`);
    await user.sees('CURRENT PRICE');
    await user.page.mouse.move(195, 500);
    for (let scroll = 0; scroll < 20 && !(await price.isVisible()); scroll++) {
      await user.page.mouse.wheel(0, 400);
    }
    await user.types(`CURRENT PRICE, ${name}`, '20');
    await user.taps(`UPDATE ${name}`);
    await user.finds(`REMOVE ${name}`).waitFor();
    await user.takesScreenshot('new price');
    await user.taps('Close');
    await user.taps('Back');

    await service.do('rival-buys', { user: 'collector' });
    await user.sees(`$${usd + 18}`);
    await user.takesScreenshot('sold');
  },
  { isLean: true },
);
