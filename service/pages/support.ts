import { html, raw } from 'hono/html';
import { page } from './page';

/** The app has set `jwt` before this runs; signed out it is the text "null". */
const HELP = `
  const form = document.querySelector('form');
  const told = document.querySelector('.notice');
  const token = typeof jwt === 'string' && jwt !== 'null' ? jwt : '';

  async function call(path, options) {
    const headers = { 'Content-Type': 'application/json', 'X-User-JWT': token };
    const answer = await fetch(path, { ...options, headers }).then((response) => response.json());
    if (!answer.success) throw new Error(answer.error);
    return answer.data;
  }
  const tell = (text) => {
    told.textContent = text;
    told.hidden = false;
  };

  call('/api/v1/user/info').then(
    ({ username, email }) => {
      document.querySelector('.quiet').textContent = 'You’re writing as ' + username + '. We’ll reply to ' + email + '.';
      form.hidden = false;
    },
    () => tell(token ? 'We couldn’t load this.' : 'Please sign in to the app to write to us.'),
  );
  form.onsubmit = async (event) => {
    event.preventDefault();
    try {
      await call('/support/requests', { method: 'POST', body: JSON.stringify({ text: form.text.value }) });
      form.hidden = true;
      tell('Thank you. We’ll reply soon.');
    } catch (error) {
      tell(error.message);
    }
  };`;

/** Takes a request of whoever is signed in to the app. */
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
        ${raw(HELP)};
      </script>`,
  );
