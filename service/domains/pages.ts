import { html } from 'hono/html';
import type { Domain } from '../Domain';
import { CAPTCHA_SCRIPT } from '../pages/captchaScript';
import { page } from '../pages/page';
import { shop } from '../pages/shop';

export const pages: Domain = ({ web, world }) => {
  web.get('/privacy-policy', (context) =>
    context.html(
      page(
        'Privacy Policy',
        html`<p>
            This service runs on your own machine. What you enter stays in its memory and is gone when it stops.
          </p>
          <h2>What is kept</h2>
          <p>Your email address, your username, a scrambled form of your password, and what you collect.</p>
          <h2>Who gets it</h2>
          <p>Nobody. Other players see your username, your picture, your country and your collection.</p>`,
      ),
    ),
  );

  web.get('/terms-and-conditions', (context) =>
    context.html(
      page(
        'Terms and Conditions',
        html`<p>Cards, packs, coins and dollars in this service are for play and have no value.</p>
          <h2>Fair play</h2>
          <p>One account for one person. Trade honestly and be kind in the chat.</p>
          <h2>Changes</h2>
          <p>Restarting the service resets everything.</p>`,
      ),
    ),
  );

  // Where the histories of tokenized items link to.
  web.get('/block-explorer/tx/:hash', (context) => {
    const hash = context.req.param('hash');
    const { cards, stickers } = world.items;
    const transactions = [...cards.all(), ...stickers.all()].flatMap(({ uuid, history }) =>
      history.map((entry) => ({ uuid, ...entry })),
    );
    const found = transactions.find(({ ethTransaction }) => ethTransaction === hash);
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
        : page('No such transaction', html`<p>Nothing is known of it here.</p>`),
    );
  });

  // What the left drawer opens outside the app.
  web.get('/social', (context) =>
    context.html(page('Nuvra on the social network', html`<p>Collectors show off their pulls here.</p>`)),
  );
  web.get('/chat-invite', (context) =>
    context.html(page('The chat server', html`<p>You are invited. Say hello to the other collectors.</p>`)),
  );

  web.get('/captcha.js', (context) =>
    context.body(CAPTCHA_SCRIPT, 200, { 'Content-Type': 'text/javascript' }),
  );

  web.get('/shop', (context) => context.html(shop(world.catalogue.collections, context.req.query('chosen'))));

  // The app watches for these addresses and takes over before they show.
  for (const provider of ['twitch', 'zuq']) {
    web.get(`/auth/${provider}`, (context) =>
      context.html(page('Signed in', html`<p>You can go back to the app.</p>`)),
    );
  }
};
