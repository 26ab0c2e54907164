import { html } from 'hono/html';
import { page } from '../../pages/page';

const NAMES = { twitch: 'Twitch', zuq: 'Zuq' };

/** Stands in for the provider's own sign-in page: whoever names themselves is signed in. */
export const providerPage = (provider: keyof typeof NAMES, state: string) =>
  page(
    `Sign in with ${NAMES[provider]}`,
    html`<form method="post">
      <p>Any name will do. The same name is the same person.</p>
      <input type="hidden" name="state" value="${state}" />
      <label>Name <input name="name" value="${provider}fan" autocapitalize="off" required /></label>
      <label class="check"><input type="checkbox" name="verified" checked /> The email address is confirmed</label>
      <button>Sign in</button>
    </form>`,
  );
