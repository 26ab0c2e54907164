import { html, raw } from 'hono/html';

/** Tells the app that embeds the page; in a browser that is the window around it. */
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

interface Looks {
  isTurning?: boolean;
  /** The picture's parts that shimmer: a band of light crosses them slowly. */
  foil?: string;
  isMute?: boolean;
}

/** One picture that fills the view, on a transparent ground. It posts 'loaded' when drawn, unless it is mute. */
export const cardPreview = (
  picture: string,
  { isTurning = false, foil, isMute = false }: Looks = {},
) => html`<!doctype html>
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>Card</title>
  <style>
    ${raw(STYLE)}
  </style>
  <img alt="" class="${isTurning ? 'turning' : ''}" src="${picture}" />
  ${foil && html`<div class="light" style="mask-image: url(${foil})"></div>`}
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
