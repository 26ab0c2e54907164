const PHONE = { width: 390, height: 844 };

/** Narrower windows show the app without a frame. */
const WIDE = 600;

const STYLE = `
  html, body { height: 100%; margin: 0; }
  body {
    display: flex; align-items: center; justify-content: center; overflow: hidden;
    background: radial-gradient(ellipse 70% 60% at 50% 45%, #14161f 0%, #060709 100%) #060709;
  }
  iframe {
    box-sizing: content-box; width: ${PHONE.width}px; height: min(${PHONE.height}px, calc(100vh - 48px));
    border: 10px solid #1a1c25; border-radius: 40px; background: #060709;
    box-shadow: 0 0 0 1px #2c2f3c, 0 32px 80px #000a;
  }
`;

/**
 * In a wide window, shows the app in a phone-sized frame. Returns true if this page is only that frame: the app then
 * runs in an `iframe`, which loads the same page again.
 */
export function drawPhoneFrame(): boolean {
  const isFramed = window.self !== window.top;
  if (isFramed || window.innerWidth < WIDE) return false;

  const style = document.createElement('style');
  style.textContent = STYLE;
  const phone = document.createElement('iframe');
  phone.src = window.location.href;
  phone.title = document.title;
  phone.addEventListener('load', () => phone.focus());
  document.head.append(style);
  document.body.replaceChildren(phone);
  return true;
}
