import { camera, moveCamera } from './camera.js';
import { RADIUS, spread } from './crowd.js';
import { faces } from './faces.js';
import { drawGround } from './ground.js';
import { COLOURS, match } from './match.js';

const { width, height, players } = match;
const ground = drawGround();

/** Seconds. */
const SHOT = 0.18;
const DAMAGE = 0.8;

function drawFallen(art, { x, y }, age, face) {
  art.globalAlpha = 0.35;
  art.drawImage(face, x - 0.6, y - 0.6, 1.2, 1.2);
  art.globalAlpha = 0.9;
  art.strokeStyle = '#ff3d68';
  art.lineWidth = 0.16;
  art.beginPath();
  art.moveTo(x - 0.5, y - 0.5);
  art.lineTo(x + 0.5, y + 0.5);
  art.moveTo(x + 0.5, y - 0.5);
  art.lineTo(x - 0.5, y + 0.5);
  art.stroke();
  if (age < 0.5) {
    art.globalAlpha = 1 - age * 2;
    art.beginPath();
    art.arc(x, y, RADIUS + age * 5, 0, 7);
    art.stroke();
  }
  art.globalAlpha = 1;
}

function drawPlayer(art, { x, y }, { health, hitAt }, index, time) {
  const { side } = players[index];
  art.fillStyle = `${COLOURS[side]}38`;
  art.beginPath();
  art.arc(x, y, RADIUS * 1.55, 0, 7);
  art.fill();
  art.drawImage(faces[index], x - RADIUS, y - RADIUS, 2 * RADIUS, 2 * RADIUS);
  if (time - hitAt < 0.12) {
    art.fillStyle = '#ffffffb0';
    art.beginPath();
    art.arc(x, y, RADIUS, 0, 7);
    art.fill();
  }
  const ring = (from, to, colour) => {
    art.strokeStyle = colour;
    art.beginPath();
    art.arc(x, y, RADIUS + 0.08, from - Math.PI / 2, to - Math.PI / 2);
    art.stroke();
  };
  art.lineWidth = 0.22;
  ring(0, 2 * Math.PI, '#060709');
  ring(0, (health / 50) * Math.PI, health > 40 ? COLOURS[side] : '#ff3d68');
}

const font = (size) => `700 ${size}px system-ui, sans-serif`;

function write(art, words, x, y, colour, size) {
  art.font = font(size);
  art.textAlign = 'center';
  art.lineJoin = 'round';
  art.lineWidth = 0.24;
  art.strokeStyle = '#060709c0';
  art.strokeText(words, x, y);
  art.fillStyle = colour;
  art.fillText(words, x, y);
}

/** In a crowd only some are named: names over each other can't be read. */
function drawNames(art, standing, places) {
  const written = [];
  for (const index of standing) {
    const { name } = players[index];
    const { x, y } = places[index];
    art.font = font(0.78);
    const half = art.measureText(name).width / 2 + 0.15;
    if (written.some((one) => Math.abs(one.y - y) < 0.85 && Math.abs(one.x - x) < one.half + half)) continue;
    written.push({ x, y, half });
    write(art, name, x, y + RADIUS + 0.95, '#fff', 0.78);
  }
}

function drawShot(art, from, to, damage, age, colour) {
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
  const [x, y] = [(to.x - from.x) / length, (to.y - from.y) / length];
  // A miss goes past its target.
  const aside = damage ? 0 : 0.9;
  const start = { x: from.x + x * RADIUS, y: from.y + y * RADIUS };
  art.globalAlpha = 1 - age / SHOT;
  art.strokeStyle = damage ? '#fff' : colour;
  art.lineWidth = damage ? 0.18 : 0.08;
  art.beginPath();
  art.moveTo(start.x, start.y);
  art.lineTo(to.x - y * aside, to.y + x * aside);
  art.stroke();
  art.fillStyle = '#fff3c9';
  art.beginPath();
  art.arc(start.x, start.y, 0.45, 0, 7);
  art.fill();
  art.globalAlpha = 1;
}

/** The map with everybody on it. */
export function drawScene(art, view, { round, time, conditions, ...moment }, seconds) {
  const places = spread(moment.places, conditions, seconds);
  const scale = moveCamera(round, time, places, view, seconds);
  art.save();
  art.beginPath();
  art.rect(0, view.top, view.width, view.height);
  art.clip();
  art.translate(view.width / 2, view.top + view.height / 2);
  art.scale(scale, scale);
  art.translate(-camera.x, -camera.y);
  art.drawImage(ground, 0, 0, width, height);

  const recent = round.shots.filter(([at]) => at <= time && time - at < DAMAGE);
  conditions.forEach(({ fellAt }, index) => {
    if (fellAt !== undefined) drawFallen(art, places[index], time - fellAt, faces[index]);
  });
  for (const [at, from, to, damage] of recent) {
    if (time - at < SHOT) {
      drawShot(art, places[from], places[to], damage, time - at, COLOURS[players[from].side]);
    }
  }
  const standing = players.map((_, index) => index).filter((index) => conditions[index].health > 0);
  for (const index of standing) drawPlayer(art, places[index], conditions[index], index, time);
  drawNames(art, standing, places);
  for (const [at, , to, damage] of recent) {
    if (!damage) continue;
    const age = (time - at) / DAMAGE;
    art.globalAlpha = 1 - age;
    write(art, `-${damage}`, places[to].x + 0.9, places[to].y - 1 - age * 1.6, '#ff7d98', 1);
    art.globalAlpha = 1;
  }
  art.restore();
}
