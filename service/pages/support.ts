import { html, raw } from 'hono/html';
import { page } from './page';

/** Before this script runs, the app sets `jwt` to the session token. */
const SCRIPT = `
  const form = document.querySelector('form');
  const message = document.querySelector('.notice');
  const token = typeof jwt === 'string' && jwt !== 'null' ? jwt : '';

  async function call(path, options) {
    const headers = { 'Content-Type': 'application/json', 'X-User-JWT': token };
    const envelope = await fetch(path, { ...options, headers }).then((response) => response.json());
    if (!envelope.success) throw new Error(envelope.error);
    return envelope.data;
  }
  const showMessage = (text) => {
    message.textContent = text;
    message.hidden = false;
  };

  call('/api/v1/user/info').then(
    ({ username, email }) => {
      document.querySelector('.quiet').textContent = 'You’re writing as ' + username + '. We’ll reply to ' + email + '.';
      form.hidden = false;
    },
    () => showMessage(token ? 'We couldn’t load this.' : 'Please sign in to the app to write to us.'),
  );
  form.onsubmit = async (event) => {
    event.preventDefault();
    try {
      await call('/support/requests', { method: 'POST', body: JSON.stringify({ text: form.text.value }) });
      form.hidden = true;
      showMessage('Thank you. We’ll reply soon.');
    } catch (error) {
      showMessage(error.message);
    }
  };`;

export const support = () =>
  page(
    'How can we help?',
    html`<p class="quiet"></p>
      <form hidden>
        <label>Your request <textarea name="text" rows="6" required></textarea></label>
        <button>Send</button>
      </form>
      <p class="notice" hidden></p>
      <script>
        ${raw(SCRIPT)};
      </script>`,
  );
