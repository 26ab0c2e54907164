import { html, raw } from 'hono/html';

const STYLE = `
  :root { color-scheme: light; }
  * { box-sizing: border-box; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 20px;
    font: 15px/1.45 system-ui, sans-serif; color: #23263a; }
  main { width: 100%; max-width: 320px; padding: 22px; border-radius: 14px; background: #fff;
    box-shadow: 0 18px 50px #0008; }
  main[hidden] { display: none; }
  h1 { margin: 0 0 4px; font-size: 18px; } p { margin: 0 0 18px; color: #65697b; font-size: 13px; }
  button { font: inherit; cursor: pointer; border-radius: 10px; }
  .answer { display: flex; align-items: center; gap: 12px; width: 100%; padding: 14px; font-weight: 600;
    color: inherit; text-align: left; border: 1px solid #cfd2e0; background: #f7f8fc; }
  .answer::before { content: ''; width: 26px; height: 26px; border: 2px solid #8f94b2; border-radius: 6px;
    background: #fff; }
  .answer:active::before { background: #0baaaa; border-color: #0baaaa; }
  nav { display: flex; gap: 8px; margin-top: 12px; }
  nav button { flex: 1; padding: 9px 0; border: 0; color: #65697b; background: #eceef5; font-size: 13px; }`;

/**
 * The web view of React Native adds this object to the page, and its messages are strings. In an
 * ordinary browser it doesn't exist, so post would throw there.
 */
const POST = `const post = (text) => window.ReactNativeWebView.postMessage(text);`;

/** hCaptcha calls `start` when its script is there. The app's settings stand in the address. */
const WIDGET = `
  function start() {
    const settings = new URLSearchParams(location.search);
    const widget = hcaptcha.render('widget', {
      sitekey: settings.get('siteKey'), hl: settings.get('language'),
      size: settings.get('size'), theme: settings.get('theme'),
      callback: post,
      'close-callback': () => post('cancel'),
      'chalexpired-callback': () => post('cancel'),
      'error-callback': () => post('error'),
      'expired-callback': () => post('expired'),
    });
    hcaptcha.execute(widget);
  }`;

/**
 * The html helper escapes the strings put into it, which would turn the quotes and arrows of the
 * scripts into entities, so styles and scripts go through raw. The script with post stands in the
 * head because the content's own scripts and its onerror handler call it.
 */
const frame = (content: ReturnType<typeof html>) => html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>Are you human?</title>
      <style>
        ${raw(STYLE)}
      </style>
      <script>
        ${raw(POST)};
      </script>
    </head>
    <body>
      ${content}
    </body>
  </html>`;

/** The real widget, with its challenge open at once. */
export const captcha = () =>
  frame(
    html`<div id="widget"></div>
      <script>
        ${raw(WIDGET)};
      </script>
      <script
        src="https://js.hcaptcha.com/1/api.js?onload=start&render=explicit"
        onerror="post('error')"
        async
      ></script>`,
  );

/** Stands in for the widget: gives each of its answers on demand. */
export const captchaStandIn = () =>
  frame(
    html`<main>
        <h1>Are you human?</h1>
        <p>This stands in for the captcha. Any answer is right.</p>
        <button class="answer" data-answer="solved">I am human</button>
        <nav>
          <button data-answer="error">Fail</button>
          <button data-answer="expired">Expire</button>
          <button data-answer="cancel">Close</button>
        </nav>
      </main>
      <script>
        document.querySelector('main').onclick = ({ target, currentTarget }) => {
          const { answer } = target.dataset;
          if (!answer) return;
          currentTarget.hidden = true;
          post(answer);
        };
      </script>`,
  );
