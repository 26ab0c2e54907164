import type { Random } from '../../../world/random';
import { type Arena, HEIGHT, isInSight, nextStep, type Point, WIDTH } from './arena';

export type Side = 'ct' | 't';

/** At `at` seconds one player fires at another, who loses `damage`: 0 is a miss. */
type Shot = [at: number, from: number, to: number, damage: number];

/** Players are identified by index: 0 to 4 are on one side, 5 to 9 on the other. */
export interface Round {
  winner: Side;
  /** For each frame, every player's x and y in tenths of a cell. */
  frames: number[][];
  shots: Shot[];
}

interface Fighter extends Point {
  side: Side;
  health: number;
  /** The next cell on the player's path. */
  corner: Point;
  /** Where the player goes first, before heading for the nearest opponent. */
  lane: Point;
  /** When the player can shoot next, in seconds. */
  readyAt: number;
}

export const FRAMES_PER_SECOND = 5;
const TICKS_PER_SECOND = 10;
/** In cells per second. */
const SPEED = 3.4;
/** How far players can see, in cells. */
const RANGE = 9;
const MAX_SECONDS = 24;

const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

function nearest(own: Fighter, others: Fighter[]): Fighter | undefined {
  return others.reduce<Fighter | undefined>(
    (best, one) => (best && distance(own, best) <= distance(own, one) ? best : one),
    undefined,
  );
}

function lineUp(arena: Arena, random: Random): Fighter[] {
  const free = (y: number): Point => {
    const lane = { x: random.whole(1, WIDTH - 2) + 0.5, y };
    return arena.isOpen(lane.x, lane.y) ? lane : free(y);
  };
  return Array.from({ length: 10 }, (_, index): Fighter => {
    const side = index < 5 ? 'ct' : 't';
    const start = { x: 2.5 + (index % 5) * 5, y: side === 'ct' ? 2.5 : HEIGHT - 3.5 };
    const lane = free(HEIGHT / 2 + (side === 'ct' ? -3 : 3));
    return { ...start, side, health: 100, corner: start, lane, readyAt: 0 };
  });
}

/** `skill` multiplies the accuracy of each side. Returns nothing if no side wins in time. */
export function playRound(arena: Arena, random: Random, skill: Record<Side, number>): Round | undefined {
  const fighters = lineUp(arena, random);
  const frames: number[][] = [];
  const shots: Shot[] = [];
  const living = (side: Side) => fighters.filter((one) => one.side === side && one.health > 0);

  const shoot = (own: Fighter, target: Fighter, at: number) => {
    own.readyAt = at + random.whole(3, 6) / 10;
    const isHit = random.chance(0.5 * (1 - distance(own, target) / 16) * skill[own.side]);
    const damage = isHit ? Math.min(random.whole(24, 52), target.health) : 0;
    target.health -= damage;
    shots.push([at, fighters.indexOf(own), fighters.indexOf(target), damage]);
  };

  const walk = (own: Fighter, goal: Point) => {
    if (distance(own, own.corner) < 0.15) own.corner = nextStep(arena, own, goal);
    const left = distance(own, own.corner);
    const part = left === 0 ? 0 : Math.min(1, SPEED / TICKS_PER_SECOND / left);
    own.x += (own.corner.x - own.x) * part;
    own.y += (own.corner.y - own.y) * part;
  };

  for (let tick = 0; tick < MAX_SECONDS * TICKS_PER_SECOND; tick += 1) {
    const at = tick / TICKS_PER_SECOND;
    if (tick % (TICKS_PER_SECOND / FRAMES_PER_SECOND) === 0) {
      frames.push(fighters.flatMap(({ x, y }) => [Math.round(x * 10), Math.round(y * 10)]));
    }
    for (const own of fighters) {
      if (own.health <= 0) continue;
      const enemies = living(own.side === 'ct' ? 't' : 'ct');
      const target = nearest(
        own,
        enemies.filter((one) => distance(own, one) < RANGE && isInSight(arena, own, one)),
      );
      if (target) {
        if (at >= own.readyAt) shoot(own, target, at);
        continue;
      }
      // After walking, players need a moment to aim.
      own.readyAt = Math.max(own.readyAt, at + 0.3);
      if (distance(own, own.lane) < 1) own.lane = own;
      const goal = own.lane === own ? nearest(own, enemies) : own.lane;
      if (goal) walk(own, goal);
    }
    const [ct, t] = [living('ct').length, living('t').length];
    if (ct === 0 || t === 0) return { winner: ct > 0 ? 'ct' : 't', frames, shots };
  }
  return undefined;
}
