import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { support as supportPage } from '../pages/support';
import { part } from '../world/parts';

interface SupportRequest {
  from: string;
  text: string;
  sent: string;
}

/** Newest first. */
const requests = part((): SupportRequest[] => []);

export const support: Domain = ({ api, web, world, dev }) => {
  web.get('/zendesk.html', (context) => context.html(supportPage()));

  // Only the page itself calls this.
  api.post('support/requests', ({ user, body }) => {
    const text = body.text('text').trim();
    if (text === '') refuse('Please write what we can help with.');
    requests(world).unshift({ from: user.username, text, sent: world.clock.date() });
  });

  dev.view('support-requests', 'Requests to the support', () => requests(world));
};
