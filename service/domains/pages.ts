/*
 * Serves the web pages that the app opens outside its own screens, such as the legal texts, the
 * shop and the landing pages after a sign-in. Most are fixed text wrapped by page. The transaction
 * page and the shop read the world at each request, so they show its current state.
 */
import { html } from 'hono/html';
import type { Domain } from '../Domain';
import { CAPTCHA_SCRIPT } from '../pages/captchaScript';
import { page } from '../pages/page';
import { shop } from '../pages/shop';

export const pages: Domain = ({ web, world }) => {
  // The text says that data stays in memory and is gone when the service stops. A change that
  // stores data elsewhere has to change this page too.
  web.get('/privacy-policy', (context) =>
    context.html(
      page(
        'Privacy Policy',
        html`<p>
            This service runs on your own machine. What you enter stays in its memory and is gone when it stops.
          </p>
          <h2>What we keep</h2>
          <p>Your email address, your username, a scrambled version of your password, and what you collect.</p>
          <h2>Who can see it</h2>
          <p>Other collectors can see your username, photo, country and collection. The rest stays private.</p>`,
      ),
    ),
  );

  web.get('/terms-and-conditions', (context) =>
    context.html(
      page(
        'Terms and Conditions',
        html`<p>Cards, packs, coins and dollars in this service are for play and have no value.</p>
          <h2>Fair play</h2>
          <p>One account per person. Trade honestly and be kind in the chat.</p>
          <h2>Changes</h2>
          <p>Restarting the service resets everything.</p>`,
      ),
    ),
  );

  // The app links to this page from items that have an Ethereum token.
  web.get('/block-explorer/tx/:hash', (context) => {
    const hash = context.req.param('hash');
    const { cards, stickers } = world.items;
    // Joins the histories of all cards and stickers into one list. Each entry gets the uuid of its
    // item, which the page shows as the token.
    const transactions = [...cards.all(), ...stickers.all()].flatMap(({ uuid, history }) =>
      history.map((entry) => ({ uuid, ...entry })),
    );
    // The hash from the path is a string, so entries without a transaction never match.
    const found = transactions.find(({ ethTransaction }) => ethTransaction === hash);
    // The html tag escapes the inserted values, including the hash, which comes straight from the
    // address.
    return context.html(
      found
        ? page(
            'Transaction',
            html`<p style="overflow-wrap: anywhere">${hash}</p>
              <h2>Token</h2>
              <p>${found.uuid}</p>
              <h2>What happened</h2>
              <p>${found.type}, ${found.created}, for ${found.receiver?.username}</p>`,
          )
        : page('Transaction not found', html`<p>We don’t know this transaction.</p>`),
    );
  });

  // The app links to this page in its left drawer.
  web.get('/social', (context) =>
    context.html(page('Nuvra on social media', html`<p>Collectors show off their pulls here.</p>`)),
  );
  web.get('/chat-invite', (context) =>
    context.html(page('Nuvra chat', html`<p>You’re invited! Say hello to the other collectors.</p>`)),
  );

  // The script is sent as a plain body, so its content type has to be given here.
  web.get('/captcha.js', (context) =>
    context.body(CAPTCHA_SCRIPT, 200, { 'Content-Type': 'text/javascript' }),
  );

  web.get('/shop', (context) => context.html(shop(world.catalogue.collections, context.req.query('chosen'))));

  // After a sign-in, the provider redirects here. The app usually intercepts that before the page shows.
  for (const provider of ['twitch', 'zuq']) {
    // Reads nothing from the redirect and signs nobody in; it just tells the user to return to the
    // app.
    web.get(`/auth/${provider}`, (context) =>
      context.html(page('Signed in', html`<p>You can go back to the app.</p>`)),
    );
  }
};
