import type { MarketTemplateListing } from '@service/records';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'Users can buy the cheapest card that they don’t have yet',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    const before = await fetchInventory(service);
    const path = 'market/templates?type=card&categoryId=1&season=2022&price=asc&need=true&page=1';
    const { templates } = await service.get<{ templates: MarketTemplateListing[] }>(path);
    const price = Number(templates[0]?.lowestPrice);
    const shown = `$${price.toFixed(2)}`;

    await user.taps('Market');
    await user.sees('FROM');
    await user.takesScreenshot('market');
    await user.taps('NEED ONLY');
    await user.taps(new RegExp(`NEED, FROM \\${shown}$`));
    await user.sees('Available Items');
    await user.takesScreenshot('listings');
    await user.taps(new RegExp(`\\${shown}$`));
    await user.sees('Purchase Item');
    await user.takesScreenshot('confirmation');
    await user.taps(/^Buy Now/);
    await user.noLongerSees(/^(Purchase Item|Confirming Purchase)$/);
    await user.noLongerSees('Available Items');
    await user.takesScreenshot('bought');

    const { usd, items } = await fetchInventory(service);
    if (items !== before.items + 1 || Math.abs(before.usd - price - usd) > 0.001) {
      throw new Error(`${items - before.items} items for $${before.usd - usd}`);
    }
  },
  { isLean: true },
);
