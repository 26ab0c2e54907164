import { html, raw } from 'hono/html';

/** Sends a message to the app that embeds the page. In a browser, that is the parent window. */
const POST = `const post = (text) => window.ReactNativeWebView
  ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, '*');`;

const STYLE = `
  html, body { margin: 0; height: 100%; overflow: hidden; background: transparent; }
  body { display: grid; place-items: center; perspective: 900px; }
  img { width: 100%; height: 100%; object-fit: contain; }
  .turning { width: 80%; height: 64%; animation: turn 7s ease-in-out infinite; }
  .light { position: absolute; inset: 0; overflow: hidden; mask: center / contain no-repeat; }
  .light::before { content: ''; position: absolute; inset: -20% 0; animation: cross 7s ease-in-out infinite;
    background: linear-gradient(112deg, transparent 34%, #ff5fa255 42%, #ffffffb0 50%, #5dffc355 58%, transparent 66%); }
  @keyframes cross { 0%, 15% { transform: translateX(-110%); } 75%, 100% { transform: translateX(110%); } }
  @media (prefers-reduced-motion) { .light { display: none; } }
  @keyframes turn { 0%, 100% { transform: rotateY(-24deg) rotateX(5deg); }
    50% { transform: rotateY(24deg) rotateX(-5deg); } }`;

interface PreviewOptions {
  isTurning?: boolean;
  /** URL of a mask for the parts of the image that shimmer. */
  foil?: string;
  /** Never tells the app that the image has loaded, to test how it handles that. */
  isMute?: boolean;
}

/** The page posts 'loaded' to the app once its image has loaded or failed, unless `isMute` is set. */
export const cardPreview = (
  image: string,
  { isTurning = false, foil, isMute = false }: PreviewOptions = {},
) => html`<!doctype html>
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>Card</title>
  <style>
    ${raw(STYLE)}
  </style>
  <img alt="" class="${isTurning ? 'turning' : ''}" src="${image}" />
  ${foil && html`<div class="light" style="mask-image: url(${foil})"></div>`}
  <script>
    ${raw(isMute ? '' : POST)};
    ${raw(
      isMute
        ? ''
        : `const image = document.querySelector('img');
    if (image.complete) post('loaded');
    else image.onload = image.onerror = () => post('loaded');`,
    )}
  </script>`;
