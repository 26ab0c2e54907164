import { camera, moveCamera } from './camera.js';
import { faces } from './faces.js';
import { drawMap } from './mapImage.js';
import { COLORS, match } from './match.js';
import { avoidOverlaps, RADIUS } from './spacing.js';

const { width, height, players } = match;
const map = drawMap();

/** How long a shot and its damage are shown, in seconds at speed 1. */
const SHOT_TIME = 0.18;
const DAMAGE_TIME = 0.8;

function drawFallen(context, { x, y }, age, face) {
  context.globalAlpha = 0.35;
  context.drawImage(face, x - 0.6, y - 0.6, 1.2, 1.2);
  context.globalAlpha = 0.9;
  context.strokeStyle = '#ff3d68';
  context.lineWidth = 0.16;
  context.beginPath();
  context.moveTo(x - 0.5, y - 0.5);
  context.lineTo(x + 0.5, y + 0.5);
  context.moveTo(x + 0.5, y - 0.5);
  context.lineTo(x - 0.5, y + 0.5);
  context.stroke();
  if (age < 0.5) {
    context.globalAlpha = 1 - age * 2;
    context.beginPath();
    context.arc(x, y, RADIUS + age * 5, 0, 7);
    context.stroke();
  }
  context.globalAlpha = 1;
}

function drawPlayer(context, { x, y }, { health, hitAt }, index, time) {
  const { side } = players[index];
  context.fillStyle = `${COLORS[side]}38`;
  context.beginPath();
  context.arc(x, y, RADIUS * 1.55, 0, 7);
  context.fill();
  context.drawImage(faces[index], x - RADIUS, y - RADIUS, 2 * RADIUS, 2 * RADIUS);
  if (time - hitAt < 0.12) {
    context.fillStyle = '#ffffffb0';
    context.beginPath();
    context.arc(x, y, RADIUS, 0, 7);
    context.fill();
  }
  const ring = (from, to, color) => {
    context.strokeStyle = color;
    context.beginPath();
    context.arc(x, y, RADIUS + 0.08, from - Math.PI / 2, to - Math.PI / 2);
    context.stroke();
  };
  context.lineWidth = 0.22;
  ring(0, 2 * Math.PI, '#060709');
  ring(0, (health / 50) * Math.PI, health > 40 ? COLORS[side] : '#ff3d68');
}

const font = (size) => `700 ${size}px system-ui, sans-serif`;

function write(context, text, x, y, color, size) {
  context.font = font(size);
  context.textAlign = 'center';
  context.lineJoin = 'round';
  context.lineWidth = 0.24;
  context.strokeStyle = '#060709c0';
  context.strokeText(text, x, y);
  context.fillStyle = color;
  context.fillText(text, x, y);
}

/** Leaves out names that would overlap another one. */
function drawNames(context, standing, places) {
  const written = [];
  for (const index of standing) {
    const { name } = players[index];
    const { x, y } = places[index];
    context.font = font(0.78);
    const half = context.measureText(name).width / 2 + 0.15;
    if (written.some((one) => Math.abs(one.y - y) < 0.85 && Math.abs(one.x - x) < one.half + half)) continue;
    written.push({ x, y, half });
    write(context, name, x, y + RADIUS + 0.95, '#fff', 0.78);
  }
}

function drawShot(context, from, to, damage, age, color) {
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
  const [x, y] = [(to.x - from.x) / length, (to.y - from.y) / length];
  // A miss goes past its target.
  const aside = damage ? 0 : 0.9;
  const start = { x: from.x + x * RADIUS, y: from.y + y * RADIUS };
  context.globalAlpha = 1 - age / SHOT_TIME;
  context.strokeStyle = damage ? '#fff' : color;
  context.lineWidth = damage ? 0.18 : 0.08;
  context.beginPath();
  context.moveTo(start.x, start.y);
  context.lineTo(to.x - y * aside, to.y + x * aside);
  context.stroke();
  context.fillStyle = '#fff3c9';
  context.beginPath();
  context.arc(start.x, start.y, 0.45, 0, 7);
  context.fill();
  context.globalAlpha = 1;
}

export function drawScene(context, view, { round, time, conditions, ...moment }, seconds) {
  const places = avoidOverlaps(moment.places, conditions, seconds);
  const scale = moveCamera(round, time, places, view, seconds);
  context.save();
  context.beginPath();
  context.rect(0, view.top, view.width, view.height);
  context.clip();
  context.translate(view.width / 2, view.top + view.height / 2);
  context.scale(scale, scale);
  context.translate(-camera.x, -camera.y);
  context.drawImage(map, 0, 0, width, height);

  const recent = round.shots.filter(([at]) => at <= time && time - at < DAMAGE_TIME);
  conditions.forEach(({ fellAt }, index) => {
    if (fellAt !== undefined) drawFallen(context, places[index], time - fellAt, faces[index]);
  });
  for (const [at, from, to, damage] of recent) {
    if (time - at < SHOT_TIME) {
      drawShot(context, places[from], places[to], damage, time - at, COLORS[players[from].side]);
    }
  }
  const standing = players.map((_, index) => index).filter((index) => conditions[index].health > 0);
  for (const index of standing) drawPlayer(context, places[index], conditions[index], index, time);
  drawNames(context, standing, places);
  for (const [at, , to, damage] of recent) {
    if (!damage) continue;
    const age = (time - at) / DAMAGE_TIME;
    context.globalAlpha = 1 - age;
    write(context, `-${damage}`, places[to].x + 0.9, places[to].y - 1 - age * 1.6, '#ff7d98', 1);
    context.globalAlpha = 1;
  }
  context.restore();
}
