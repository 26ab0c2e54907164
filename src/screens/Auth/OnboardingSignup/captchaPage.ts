import { CAPTCHA_SCRIPT_URL, CAPTCHA_SITE_KEY } from '@/platform/config';
import { colors } from '@/theme/colors';

/** `solved` comes with the token that proves that the captcha was solved. */
type CaptchaEvent = 'shown' | 'solved' | 'cancel' | 'error' | 'expired';

const settings = { sitekey: CAPTCHA_SITE_KEY, theme: 'light', size: 'normal' };

/** Once hCaptcha's script has loaded, it calls `start`, which opens the captcha without a tap. */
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
      function report(captcha, token) {
        window.ReactNativeWebView.postMessage(JSON.stringify({ captcha: captcha, token: token }));
      }
      function start() {
        try {
          var settings = ${JSON.stringify(settings)};
          settings.callback = function (token) { report('solved', token); };
          settings['close-callback'] = function () { report('cancel'); };
          settings['chalexpired-callback'] = function () { report('cancel'); };
          settings['expired-callback'] = function () { report('expired'); };
          settings['error-callback'] = function () { report('error'); };
          var widget = hcaptcha.render('widget', settings);
          report('shown');
          hcaptcha.execute(widget);
        } catch (error) {
          report('error');
        }
      }
    </script>
  </head>
  <body>
    <div id="widget"></div>
    <script
      src="${CAPTCHA_SCRIPT_URL}?onload=start&render=explicit&hl=en&recaptchacompat=off"
      onerror="report('error')"
      async
    ></script>
  </body>
</html>`;

/** Returns an empty object for texts in another format, because frames inside the page can post messages too. */
export function readCaptchaMessage(text: string): { captcha?: CaptchaEvent; token?: string } {
  try {
    const message = JSON.parse(text);
    return typeof message?.captcha === 'string' ? message : {};
  } catch {
    return {};
  }
}
