import { html, raw } from 'hono/html';

/** Tells the app that embeds the page; in a browser that is the window around it. */
const POST = `const post = (text) => window.ReactNativeWebView
  ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, '*');`;

const STYLE = `
  html, body { margin: 0; height: 100%; overflow: hidden; background: transparent; }
  body { display: grid; place-items: center; perspective: 900px; }
  img { width: 100%; height: 100%; object-fit: contain; }
  .turning { width: 80%; height: 64%; animation: turn 7s ease-in-out infinite; }
  @keyframes turn { 0%, 100% { transform: rotateY(-24deg) rotateX(5deg); }
    50% { transform: rotateY(24deg) rotateX(-5deg); } }`;

/** One picture that fills the view, on a transparent ground. It posts 'loaded' when drawn, unless it is mute. */
export const cardPreview = (
  picture: string,
  { isTurning = false, isMute = false } = {},
) => html`<!doctype html>
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>Card</title>
  <style>
    ${raw(STYLE)}
  </style>
  <img alt="" class="${isTurning ? 'turning' : ''}" src="${picture}" />
  <script>
    ${raw(isMute ? '' : POST)};
    ${raw(
      isMute
        ? ''
        : `const picture = document.querySelector('img');
    if (picture.complete) post('loaded');
    else picture.onload = picture.onerror = () => post('loaded');`,
    )}
  </script>`;
