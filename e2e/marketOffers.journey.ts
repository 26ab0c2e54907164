import type { MarketListing, MarketTemplateListing } from '@service/records';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';
import type { LocalService } from './helpers/LocalService';

/**
 * The price of an expensive card whose cheapest seller accepts offers. None of the other expensive cards has the same
 * price, so the test can find the card's tile by it.
 */
async function findNegotiablePrice(service: LocalService): Promise<number> {
  const { templates } = await service.get<{ templates: MarketTemplateListing[] }>(
    'market/templates?type=card&categoryId=1&season=2022&price=desc&page=1',
  );
  const { username } = await service.get<{ username: string }>('user/info');
  for (const { entityTemplateId, lowestPrice } of templates) {
    const { market } = await service.get<{ market: MarketListing[] }>(
      `market/buy?type=card&templateId=${entityTemplateId}&page=1`,
    );
    const hasUniquePrice = templates.filter((other) => other.lowestPrice === lowestPrice).length === 1;
    if (hasUniquePrice && market[0]?.minOffer && market[0].user?.username !== username)
      return Number(lowestPrice);
  }
  throw new Error('No seller accepts offers');
}

export default journey(
  'Users can decline an offer, and buy a card by making one',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    const before = await fetchInventory(service);
    const price = await findNegotiablePrice(service);
    const offer = price - 0.5;

    await user.taps('Market');
    await user.taps('BUY OFFERS, 4');
    await user.sees('ACCEPT OFFER');
    await user.takesScreenshot('received offers');
    await user.taps('DECLINE');
    await user.taps('Close');
    await user.finds('BUY OFFERS, 3').waitFor();

    await user.taps('PRICE ▲');
    await user.taps(new RegExp(`FROM \\$${price.toFixed(2)}$`));
    await user.sees('Available Items');
    await user.taps(new RegExp(`^(?!.*FROM).*\\$${price.toFixed(2)}$`));
    await user.taps("I'D LIKE TO MAKE AN OFFER");
    await user.types('Your offer in dollars', String(offer));
    await user.takesScreenshot('offer');
    await user.taps('MAKE OFFER');
    await user.noLongerSees('Purchase Item');
    await user.taps('Close');

    await user.taps('BUY OFFERS, 3');
    await user.taps('OUTGOING');
    await user.sees(`$${offer.toFixed(2)}`);
    await user.takesScreenshot('sent offer');
    await service.do('answer-offer', { user: 'collector', answer: 'accept' });
    await user.noLongerSees(`$${offer.toFixed(2)}`);

    const { usd, items } = await fetchInventory(service);
    if (items !== before.items + 1 || Math.abs(before.usd - offer - usd) > 0.001) {
      throw new Error(`${items - before.items} items for $${before.usd - usd}`);
    }
  },
  { isLean: true },
);
