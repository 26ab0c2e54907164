import { html } from 'hono/html';
import type { CatalogueCollection } from '../world/catalogue/collections';
import { page } from './page';

const PRICE = 24.9;

/** `chosen` is the product that was just added to the basket. */
export const shop = (collections: readonly CatalogueCollection[], chosen: string | undefined) =>
  page(
    'Nuvra Shop',
    html`${chosen ? html`<p class="notice">${chosen} is in your basket. This is a demo shop: nothing is sent.</p>` : ''}
      <p>Real cards. Scan the code on the back to add them to your Library.</p>
      <div class="grid">
        ${collections
          .filter(({ collection }) => collection.physical)
          .map(({ collection, season, cardTemplateIds }) => {
            const name = `${collection.name} ${season}`;
            const banner = collection.images.find((image) => image.name === 'banner');
            return html`<form action="/shop">
              <img src="/cdn${banner?.url}" alt="" width="100%" />
              <strong>${name}</strong>
              <span class="quiet">${cardTemplateIds.length} cards, $${PRICE.toFixed(2)}</span>
              <input type="hidden" name="chosen" value="${name}" />
              <div><button>Add to basket</button></div>
            </form>`;
          })}
      </div>`,
  );
