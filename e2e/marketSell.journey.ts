import type { Card, MarketListing } from '@service/records';
import { journey } from './frame/journey';
import type { LocalService } from './frame/LocalService';
import { wealthOf } from './frame/wealth';

/** A free card of a player of whom nothing else is for sale: by that name its listing can be found. */
async function cardToSell(service: LocalService): Promise<{ id: number; name: string }> {
  const { id: userId } = await service.reads<{ id: number }>('user/info');
  const { cards } = await service.reads<{ cards: Card[] }>(
    `cards/owned/users/${userId}/?categoryId=1&season=2022&page=1`,
  );
  const listed = await Promise.all(
    [1, 2].map((page) =>
      service.reads<{ market: MarketListing[] }>(
        `market/listed/users/${userId}/?type=card&categoryId=1&page=${page}`,
      ),
    ),
  );
  const names = listed.flatMap(({ market }) => market.map(({ card }) => card?.cardTemplate?.player?.handle));
  for (const { id, status } of cards) {
    if (status !== 'available') continue;
    const { cardTemplate } = await service.reads<Card>(`cards/${id}`);
    const name = cardTemplate?.player?.handle;
    if (name && !names.includes(name)) return { id, name };
  }
  throw new Error('Nothing to sell');
}

export default journey(
  'A collector lists a card, changes its price and sells it',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    const { id, name } = await cardToSell(service);
    const { usd } = await wealthOf(service);
    await player.sees(`$${usd}`);

    await player.opensScreen('nuvra.collection.screens.ViewCard', { cardId: id }, 'bare');
    await player.taps('List on Market');
    await player.types('LIST PRICE', '12,5');
    await player.shows('price');
    await player.taps('LIST ON MARKET');
    await player.sees(/^You are listing/);
    await player.shows('question');
    await player.taps('CONTINUE');
    await player.seesNoMore('LIST PRICE');

    await player.taps('Market');
    await player.taps('MANAGE LISTINGS');
    // The newest listing may stand anywhere among them.
    const price = player.page.getByLabel(`CURRENT PRICE, ${name}`);
    await player.sees('CURRENT PRICE');
    await player.page.mouse.move(195, 500);
    for (let turn = 0; turn < 20 && !(await price.isVisible()); turn++) {
      await player.page.mouse.wheel(0, 400);
    }
    await player.types(`CURRENT PRICE, ${name}`, '20');
    await player.taps(`UPDATE ${name}`);
    await player.finds(`REMOVE ${name}`).waitFor();
    await player.shows('new price');
    await player.taps('Close');
    await player.taps('Back');

    await service.do('rival-buys', { user: 'collector' });
    await player.sees(`$${usd + 18}`);
    await player.shows('sold');
  },
  { isLean: true },
);
