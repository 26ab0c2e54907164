import { conditionsAt, lengthOf, match, positionsAt } from './match.js';
import { drawScene } from './scene.js';
import { drawBanner, drawHead, drawNews, HEAD } from './words.js';

/* Plays the match and tells the app how it goes. */

const { rounds, players, startsAt } = match;

/** Seconds before a round, and after it. */
const BEFORE = 1;
const AFTER = 1.4;

const canvas = document.querySelector('canvas');
// Without transparency the browser has less to put together.
const art = canvas.getContext('2d', { alpha: false });
const view = { width: 0, height: 0, top: HEAD, sharpness: 1 };

let speed = 2;
let place = startsAt.round;
/** Seconds into the round; below 0 it is still to begin. */
let time = startsAt.time ?? -BEFORE;
let last = performance.now();
/** Pixels for a point, at most, and how long frames have taken of late. */
let sharpest = 2;
let frameTime = 1 / 60;

addEventListener('message', ({ data }) => {
  if (data?.action === 'change_speed' && [0, 1, 2, 4].includes(data.value)) speed = data.value;
});

function measure() {
  view.sharpness = Math.min(devicePixelRatio || 1, sharpest);
  view.width = innerWidth;
  view.height = innerHeight - HEAD;
  canvas.width = innerWidth * view.sharpness;
  canvas.height = innerHeight * view.sharpness;
}

function draw(seconds) {
  const round = rounds[place];
  const moment = {
    round,
    place,
    time,
    conditions: conditionsAt(round, time),
    places: positionsAt(round, time),
  };
  art.setTransform(view.sharpness, 0, 0, view.sharpness, 0, 0);
  art.fillStyle = '#060709';
  art.fillRect(0, 0, innerWidth, HEAD);
  drawScene(art, view, moment, seconds);
  drawHead(art, view, moment);
  drawNews(art, view, moment);
  drawBanner(art, view, moment);
}

/** A phone that can't keep up gets a coarser picture that moves smoothly. */
function keepUp(seconds) {
  frameTime += (seconds - frameTime) * 0.05;
  if (frameTime < 0.024 || sharpest === 1) return;
  sharpest = 1;
  measure();
}

const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));

const tellHealth = () =>
  post(
    Object.fromEntries(
      conditionsAt(rounds[place], time).map(({ health }, index) => [
        players[index].id,
        { health, alive: health > 0 },
      ]),
    ),
  );

/** The last hit of the match is worth a closer look. */
function pace() {
  const round = rounds[place];
  const left = lengthOf(round) - time;
  return place === rounds.length - 1 && left > 0 && left < 0.5 ? Math.min(speed, 0.5) : speed;
}

/** False when the match is over. */
function goOn(seconds) {
  time += seconds * pace();
  if (time < lengthOf(rounds[place]) + AFTER) return true;
  if (place === rounds.length - 1) return false;
  place += 1;
  time = -BEFORE;
  return true;
}

function next(now) {
  // Behind other apps the match stands still.
  const seconds = Math.min((now - last) / 1000, 0.1);
  last = now;
  keepUp(seconds);
  const isOn = goOn(seconds);
  draw(seconds);
  if (isOn) {
    requestAnimationFrame(next);
    return;
  }
  // The app reads one message a second: the end gets one of its own.
  clearInterval(telling);
  setTimeout(tellHealth, 1100);
  setTimeout(() => post({ message: 'round_ended' }), 2400);
}

addEventListener('resize', measure);
measure();
tellHealth();
const telling = setInterval(tellHealth, 1000);
requestAnimationFrame(next);
