/*
 * Builds a page that plays an invented match. `replayPage` embeds the match as the constant
 * `replay`, which the script in PLAY reads, so the data has to come first. Nobody really fights:
 * the winner and the order of the cards settle when each card falls, on a clock that runs from 0
 * to 1. A 'change_speed' message alters the pace of that clock. Once it reaches 1, the script
 * posts everybody's health a last time and then 'round_ended'.
 */
import { html, raw } from 'hono/html';

/**
 * The script uses `id` as the key of a card's health in its messages. `side` becomes a CSS class
 * and picks the starting edge: 'ct' starts near the left, 't' near the right. `name` is appended
 * as text, so markup in it isn't interpreted.
 */
export interface ReplayCard {
  id: number;
  name: string;
  side: 'ct' | 't';
}

/**
 * The whole object is written into the page, so a field added here also reaches the browser.
 */
interface Replay {
  /** The map from above. */
  picture: string;
  /**
   * Order matters. The losing side's cards fall at 0.2, 0.39, 0.58, 0.77 and 0.96 of the match; a
   * sixth would be due at 1.15 and so outlive it. The winners' first two fall at 0.35 and 0.65,
   * the others are set to 2, which the clock can't reach. Health drops from 100 to 0 over the last
   * 0.2 before a fall: at 0.25, the card that falls at 0.35 has 50 left.
   */
  cards: ReplayCard[];
  winner: 'ct' | 't';
}

/** How a replay may go wrong on purpose. */
export const REPLAY_FAULTS = ['none', 'fails', 'never loads', 'ends early'] as const;

/**
 * Taken from the list, so a fault added there is part of the type as well.
 */
export type ReplayFault = (typeof REPLAY_FAULTS)[number];

/**
 * The script sets `left` and `top` of a card in percent of the square field. The translation by
 * half its own size makes that point the card's centre, however long the name is.
 */
const STYLE = `
  html, body { margin: 0; background: #0c0d13; color: #fff; font: 600 11px system-ui, sans-serif; }
  .replay-visualization { position: relative; margin: 24px auto 0; aspect-ratio: 1; max-width: 100vh;
    background: center / cover; overflow: hidden; }
  .replay-visualization::before { content: ''; position: absolute; inset: 0; background: #0c0d13a6; }
  .card { position: absolute; transform: translate(-50%, -50%); text-align: center; text-shadow: 0 1px 3px #000; }
  .card i { display: block; width: 14px; height: 14px; margin: 0 auto 3px; border: 2px solid #fff;
    border-radius: 50%; background: #4f8cff; }
  .card.t i { background: #ffb02e; }
  .card.dead { opacity: .3; }
  .card.dead i { border-radius: 2px; background: #555; }
  .timeline, .svg-watermark { padding: 6px; text-align: center; color: #8f94b2; }`;

/** Seconds that a match takes at single speed. */
const LENGTH = 50;

/**
 * Plays the match that `replay` describes. The winning side loses two players, the other one all of them. The
 * app listens for everybody's health, at most once a second, and for the end.
 */
const PLAY = `
  const post = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  };
  window.$ = (selector) => {
    const found = [...document.querySelectorAll(selector)];
    return Object.assign(found, {
      remove: () => found.forEach((element) => element.remove()),
      attr: (name, value) => found.forEach((element) => element.setAttribute(name, value)),
    });
  };
  const field = document.querySelector('.replay-visualization');
  const fallen = { ct: 0, t: 0 };
  const cards = replay.cards.map(({ id, name, side }, place) => {
    const order = fallen[side]++;
    const falls = side === replay.winner ? (order < 2 ? 0.35 + order * 0.3 : 2) : 0.2 + order * 0.19;
    const element = document.createElement('div');
    element.className = 'card ' + side;
    element.append(document.createElement('i'), name);
    field.append(element);
    return { id, side, place, falls, element };
  });
  let speed = 2, time = 0, last = performance.now(), told = 0, isOver = false;
  addEventListener('message', ({ data }) => {
    if (data && data.action === 'change_speed' && [0, 1, 2, 4].includes(data.value)) speed = data.value;
  });
  const healthOf = ({ falls }) => Math.max(0, Math.min(100, Math.round((falls - time) * 500)));
  function tell() {
    post(Object.fromEntries(cards.map((card) => [card.id, { health: healthOf(card), alive: healthOf(card) > 0 }])));
    told = performance.now();
  }
  function draw(now) {
    time = Math.min(1, time + ((now - last) / 1000 / replay.length) * speed);
    last = now;
    for (const card of cards) {
      const isDead = healthOf(card) === 0;
      card.element.classList.toggle('dead', isDead);
      const moved = Math.min(time, card.falls);
      const start = card.side === 'ct' ? 18 : 82;
      const x = start + (50 - start) * moved * 1.3 + Math.sin(moved * 9 + card.place) * 9;
      const y = 14 + (card.place % 5) * 18 + Math.cos(moved * 11 + card.place * 2) * 8;
      card.element.style.left = x + '%';
      card.element.style.top = y + '%';
    }
    if (time < 1 && now - told >= 1000) tell();
    if (time >= 1 && !isOver) {
      isOver = true;
      // The app reads one message a second: the end gets one of its own.
      setTimeout(tell, 1100);
      setTimeout(() => post({ message: 'round_ended' }), 2400);
    }
    if (!isOver) requestAnimationFrame(draw);
  }
  requestAnimationFrame(draw);`;

/** A match as a moving picture, for a web view as wide as the screen. */
export function replayPage(replay: Replay, fault: ReplayFault) {
  // In seconds at speed 1. The script starts at speed 2, so 50 takes 25 seconds and 2 takes one.
  // The other faults don't change the page.
  const length = fault === 'ends early' ? 2 : LENGTH;
  const data = JSON.stringify({ ...replay, length }).replaceAll('<', '\\u003c');
  return html`<!doctype html>
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Match</title>
    <style>
      ${raw(STYLE)}
    </style>
    <div class="timeline nuvra">Replay</div>
    <div class="replay-visualization nuvra" style="background-image: url('${replay.picture}')"></div>
    <div class="svg-watermark">Nuvra</div>
    <script>
      const replay = ${raw(data)};
      ${raw(PLAY)};
    </script>`;
}
