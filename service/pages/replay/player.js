import { drawBanner, drawEliminations, drawScoreboard, SCOREBOARD_HEIGHT } from './hud.js';
import { conditionsAt, lengthOf, match, positionsAt } from './match.js';
import { drawScene } from './scene.js';

const { rounds, players, startsAt } = match;

/** Pauses before and after each round, in seconds at speed 1. */
const PAUSE_BEFORE = 1;
const PAUSE_AFTER = 1.4;

const canvas = document.querySelector('canvas');
// An opaque canvas renders faster.
const context = canvas.getContext('2d', { alpha: false });
const view = { width: 0, height: 0, top: SCOREBOARD_HEIGHT, pixelRatio: 1 };

let speed = 2;
let roundIndex = startsAt.round;
/** Seconds since the start of the round. Negative while the round is announced. */
let time = startsAt.time ?? -PAUSE_BEFORE;
let last = performance.now();
let maxPixelRatio = 2;
/** Average time between recent frames, in seconds. */
let frameTime = 1 / 60;

addEventListener('message', ({ data }) => {
  if (data?.action === 'change_speed' && [0, 1, 2, 4].includes(data.value)) speed = data.value;
});

function measure() {
  view.pixelRatio = Math.min(devicePixelRatio || 1, maxPixelRatio);
  view.width = innerWidth;
  view.height = innerHeight - SCOREBOARD_HEIGHT;
  canvas.width = innerWidth * view.pixelRatio;
  canvas.height = innerHeight * view.pixelRatio;
}

function draw(seconds) {
  const round = rounds[roundIndex];
  const moment = {
    round,
    roundIndex,
    time,
    conditions: conditionsAt(round, time),
    places: positionsAt(round, time),
  };
  context.setTransform(view.pixelRatio, 0, 0, view.pixelRatio, 0, 0);
  context.fillStyle = '#060709';
  context.fillRect(0, 0, innerWidth, SCOREBOARD_HEIGHT);
  drawScene(context, view, moment, seconds);
  drawScoreboard(context, view, moment);
  drawEliminations(context, view, moment);
  drawBanner(context, view, moment);
}

/** Lowers the resolution if the phone is too slow, so that the replay stays smooth. */
function adjustResolution(seconds) {
  frameTime += (seconds - frameTime) * 0.05;
  if (frameTime < 0.024 || maxPixelRatio === 1) return;
  maxPixelRatio = 1;
  measure();
}

const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));

const reportHealth = () =>
  post(
    Object.fromEntries(
      conditionsAt(rounds[roundIndex], time).map(({ health }, index) => [
        players[index].id,
        { health, alive: health > 0 },
      ]),
    ),
  );

/** The end of the match is shown in slow motion. */
function currentSpeed() {
  const round = rounds[roundIndex];
  const left = lengthOf(round) - time;
  return roundIndex === rounds.length - 1 && left > 0 && left < 0.5 ? Math.min(speed, 0.5) : speed;
}

/** Returns false when the match is over. */
function advance(seconds) {
  time += seconds * currentSpeed();
  if (time < lengthOf(rounds[roundIndex]) + PAUSE_AFTER) return true;
  if (roundIndex === rounds.length - 1) return false;
  roundIndex += 1;
  time = -PAUSE_BEFORE;
  return true;
}

function next(now) {
  // While the app is in the background, there are no frames. Limit the step, or the replay would skip that time.
  const seconds = Math.min((now - last) / 1000, 0.1);
  last = now;
  adjustResolution(seconds);
  const isRunning = advance(seconds);
  draw(seconds);
  if (isRunning) {
    requestAnimationFrame(next);
    return;
  }
  clearInterval(reportTimer);
  // The app updates the players' health at most once a second, so wait before the last update and before the end.
  setTimeout(reportHealth, 1100);
  setTimeout(() => post({ message: 'round_ended' }), 2400);
}

addEventListener('resize', measure);
measure();
reportHealth();
const reportTimer = setInterval(reportHealth, 1000);
requestAnimationFrame(next);
