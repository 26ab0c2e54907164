import type { MarketTemplateListing } from '@service/records';
import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'A collector buys the cheapest card that is still missing',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    const before = await wealthOf(service);
    const path = 'market/templates?type=card&categoryId=1&season=2022&price=asc&need=true&page=1';
    const { templates } = await service.reads<{ templates: MarketTemplateListing[] }>(path);
    const price = Number(templates[0]?.lowestPrice);
    const shown = `$${price.toFixed(2)}`;

    await player.taps('Market');
    await player.sees('FROM');
    await player.shows('market');
    await player.taps('NEED ONLY');
    await player.taps(new RegExp(`NEED, FROM \\${shown}$`));
    await player.sees('Available Items');
    await player.shows('listings');
    await player.taps(new RegExp(`\\${shown}$`));
    await player.sees('Purchase Item');
    await player.shows('question');
    await player.taps(/^Buy Now/);
    await player.seesNoMore(/^(Purchase Item|Confirming Purchase)$/);
    await player.seesNoMore('Available Items');
    await player.shows('bought');

    const { usd, items } = await wealthOf(service);
    if (items !== before.items + 1 || Math.abs(before.usd - price - usd) > 0.001) {
      throw new Error(`${items - before.items} items for $${before.usd - usd}`);
    }
  },
  { isLean: true },
);
