import { CAPTCHA_SCRIPT_URL, CAPTCHA_SITE_KEY } from '@/platform/config';
import { colors } from '@/theme/colors';

/** What the page tells of its challenge; an answer comes with it. */
type Word = 'shown' | 'answer' | 'cancel' | 'error' | 'expired';

const settings = { sitekey: CAPTCHA_SITE_KEY, theme: 'light', size: 'normal' };

/** hCaptcha's widget. Its script calls `start` when it is there, and the challenge opens without a touch. */
export const CAPTCHA_PAGE = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Are you human?</title>
    <style>
      body { display: grid; place-items: center; min-height: 100vh; margin: 0; background: ${colors.darkerPurple}; }
    </style>
    <script>
      function tell(captcha, answer) {
        window.ReactNativeWebView.postMessage(JSON.stringify({ captcha: captcha, answer: answer }));
      }
      function start() {
        try {
          var settings = ${JSON.stringify(settings)};
          settings.callback = function (answer) { tell('answer', answer); };
          settings['close-callback'] = function () { tell('cancel'); };
          settings['chalexpired-callback'] = function () { tell('cancel'); };
          settings['expired-callback'] = function () { tell('expired'); };
          settings['error-callback'] = function () { tell('error'); };
          var widget = hcaptcha.render('widget', settings);
          tell('shown');
          hcaptcha.execute(widget);
        } catch (error) {
          tell('error');
        }
      }
    </script>
  </head>
  <body>
    <div id="widget"></div>
    <script
      src="${CAPTCHA_SCRIPT_URL}?onload=start&render=explicit&hl=en&recaptchacompat=off"
      onerror="tell('error')"
      async
    ></script>
  </body>
</html>`;

/** What a message says if it comes from the page's own script. Frames inside the page can post others. */
export function readCaptchaMessage(text: string): { captcha?: Word; answer?: string } {
  try {
    const message = JSON.parse(text);
    return typeof message?.captcha === 'string' ? message : {};
  } catch {
    return {};
  }
}
