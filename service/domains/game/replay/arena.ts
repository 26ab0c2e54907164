import { createRandom, type Random } from '../../../world/random';

/** Cells per side of a plot. The map is a grid of square plots, each with room for a building and a street. */
const PLOT = 5;
const COLUMNS = 5;
const ROWS = 6;

/** Size of a map in cells, in portrait format like a phone. */
export const WIDTH = COLUMNS * PLOT;
export const HEIGHT = ROWS * PLOT;

export interface Building {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Arena {
  buildings: Building[];
  isOpen: (x: number, y: number) => boolean;
}

function build(random: Random, column: number, row: number): Building | undefined {
  // Leave a few plots empty, as open squares.
  if (random.chance(0.12)) return undefined;
  const [width, height] = [random.whole(2, 4), random.whole(2, 3)];
  return {
    x: column * PLOT + random.whole(0, PLOT - 1 - width),
    y: row * PLOT + random.whole(1, PLOT - 1 - height),
    width,
    height,
  };
}

/**
 * Creates a map, always the same one for the same id. The first and last rows of plots stay empty: the teams start
 * there.
 */
export function createArena(mapId: number): Arena {
  const random = createRandom(`arena ${mapId}`);
  const buildings: Building[] = [];
  for (let row = 1; row < ROWS - 1; row += 1) {
    for (let column = 0; column < COLUMNS; column += 1) {
      const building = build(random, column, row);
      if (building) buildings.push(building);
    }
  }
  const isBuilt = (x: number, y: number) =>
    buildings.some((one) => x >= one.x && x < one.x + one.width && y >= one.y && y < one.y + one.height);
  const open = Array.from(
    { length: WIDTH * HEIGHT },
    (_, cell) => !isBuilt(cell % WIDTH, Math.floor(cell / WIDTH)),
  );
  return {
    buildings,
    isOpen: (x, y) =>
      x >= 0 && y >= 0 && x < WIDTH && y < HEIGHT && open[Math.floor(y) * WIDTH + Math.floor(x)] === true,
  };
}

export interface Point {
  x: number;
  y: number;
}

export function isInSight({ isOpen }: Arena, from: Point, to: Point): boolean {
  const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) * 3);
  for (let step = 1; step < steps; step += 1) {
    const part = step / steps;
    if (!isOpen(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part)) return false;
  }
  return true;
}

const STEPS = [
  [0, 1],
  [1, 0],
  [0, -1],
  [-1, 0],
] as const;

/** Returns the next cell on the shortest path through the streets. */
export function nextStep(arena: Arena, from: Point, to: Point): Point {
  const cellOf = ({ x, y }: Point) => Math.floor(y) * WIDTH + Math.floor(x);
  const [start, end] = [cellOf(from), cellOf(to)];
  // Search backwards from the end, so that `nextOf` leads from each cell towards it.
  const nextOf = new Int16Array(WIDTH * HEIGHT).fill(-1);
  nextOf[end] = end;
  const reached = [end];
  for (const cell of reached) {
    if (cell === start) break;
    const [x, y] = [cell % WIDTH, Math.floor(cell / WIDTH)];
    for (const [dx, dy] of STEPS) {
      const other = (y + dy) * WIDTH + x + dx;
      if (!arena.isOpen(x + dx, y + dy) || nextOf[other] !== -1) continue;
      nextOf[other] = cell;
      reached.push(other);
    }
  }
  const next = nextOf[start] ?? start;
  return { x: (next % WIDTH) + 0.5, y: Math.floor(next / WIDTH) + 0.5 };
}
