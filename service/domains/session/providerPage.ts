/*
 * Renders a form without an action, so the browser posts it back to the page's own address. The
 * hidden state field returns unchanged, and the checkbox is sent as "on" when ticked and left out
 * otherwise.
 */
import { html } from 'hono/html';
import { page } from '../../pages/page';

const NAMES = { twitch: 'Twitch', zuq: 'Zuq' };

/** Replaces the provider's sign-in page. Any name signs in, without a password. */
export const providerPage = (provider: keyof typeof NAMES, state: string) =>
  page(
    `Sign in with ${NAMES[provider]}`,
    html`<form method="post">
      <p>Any name works. Use the same one to sign in to the same account again.</p>
      <input type="hidden" name="state" value="${state}" />
      <label>Name <input name="name" value="${provider}fan" autocapitalize="off" required /></label>
      <label class="check"><input type="checkbox" name="verified" checked /> The email address is confirmed</label>
      <button>Sign in</button>
    </form>`,
  );
