import type { MarketListing, MarketTemplateListing } from '@service/records';
import { journey } from './frame/journey';
import type { LocalService } from './frame/LocalService';
import { wealthOf } from './frame/wealth';

/** Among the dearest cards one whose cheapest seller takes offers. By its price its tile can be found. */
async function findNegotiable(service: LocalService): Promise<number> {
  const { templates } = await service.reads<{ templates: MarketTemplateListing[] }>(
    'market/templates?type=card&categoryId=1&season=2022&price=desc&page=1',
  );
  const { username } = await service.reads<{ username: string }>('user/info');
  for (const { entityTemplateId, lowestPrice } of templates) {
    const { market } = await service.reads<{ market: MarketListing[] }>(
      `market/buy?type=card&templateId=${entityTemplateId}&page=1`,
    );
    const isAlone = templates.filter((other) => other.lowestPrice === lowestPrice).length === 1;
    if (isAlone && market[0]?.minOffer && market[0].user?.username !== username) return Number(lowestPrice);
  }
  throw new Error('Nobody takes offers');
}

export default journey(
  'A collector declines an offer, makes one and gets the card for it',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    const before = await wealthOf(service);
    const price = await findNegotiable(service);
    const offer = price - 0.5;

    await player.taps('Market');
    await player.taps('BUY OFFERS, 4');
    await player.sees('ACCEPT OFFER');
    await player.shows('received');
    await player.taps('DECLINE');
    await player.taps('Close');
    await player.finds('BUY OFFERS, 3').waitFor();

    await player.taps('PRICE ▲');
    await player.taps(new RegExp(`FROM \\$${price.toFixed(2)}$`));
    await player.sees('Available Items');
    await player.taps(new RegExp(`^(?!.*FROM).*\\$${price.toFixed(2)}$`));
    await player.taps("I'D LIKE TO MAKE AN OFFER");
    await player.types('Your offer in dollars', String(offer));
    await player.shows('offer');
    await player.taps('MAKE OFFER');
    await player.seesNoMore('Purchase Item');
    await player.taps('Close');

    await player.taps('BUY OFFERS, 3');
    await player.taps('OUTGOING');
    await player.sees(`$${offer.toFixed(2)}`);
    await player.shows('made');
    await service.do('answer-offer', { user: 'collector', answer: 'accept' });
    await player.seesNoMore(`$${offer.toFixed(2)}`);

    const { usd, items } = await wealthOf(service);
    if (items !== before.items + 1 || Math.abs(before.usd - offer - usd) > 0.001) {
      throw new Error(`${items - before.items} items for $${before.usd - usd}`);
    }
  },
  { isLean: true },
);
