/*
 * Serves the support page, stores the requests that it sends, and lists them in a developer view.
 * The requests belong to the world, so the post handler and the view share one list.
 */
import { sessionUser } from '../core/api';
import { Input } from '../core/Input';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { support as supportPage } from '../pages/support';
import { domainState } from '../world/parts';

interface SupportRequest {
  from: string;
  text: string;
  sent: string;
}

/** Newest first. */
const requests = domainState((): SupportRequest[] => []);

export const support: Domain = ({ web, world, tokens, dev }) => {
  web.get('/zendesk.html', (context) => context.html(supportPage()));

  // Called by the support page, not by the app itself.
  web.post('/support/requests', async (context) => {
    const user = sessionUser(world, tokens, context.req.header('x-user-jwt'));
    // Trimming comes before the check, so a message of nothing but spaces is refused too.
    const text = new Input(await context.req.json()).text('text').trim();
    if (text === '') refuse('Please tell us how we can help.');
    // Adding at the front keeps the list in its promised order without sorting.
    requests(world).unshift({ from: user.username, text, sent: world.clock.date() });
    return context.json({ success: true });
  });

  dev.view('support-requests', 'Support requests', () => requests(world));
};
