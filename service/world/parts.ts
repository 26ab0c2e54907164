import type { World } from './World';

/**
 * A domain's own share of the world: made when it is first asked for, then the same until the world starts
 * again. `const boards = part((world) => new Map<number, Board>())` is read as `boards(world)`.
 */
export function part<Value>(make: (world: World) => Value): (world: World) => Value {
  const made = new WeakMap<World, { value: Value }>();
  return (world) => {
    const known = made.get(world);
    if (known) return known.value;
    const fresh = { value: make(world) };
    made.set(world, fresh);
    return fresh.value;
  };
}

/**
 * What the seed alone decides: made for the first world of a seed, and shared by all later ones. So nothing may
 * change it, and it can hold neither a moment nor a record that belongs to a world.
 */
export function bySeed<Start extends { seed: string }, Value>(make: (start: Start) => Value) {
  const made = new Map<string, Value>();
  return (start: Start): Value => {
    const value = made.get(start.seed) ?? make(start);
    made.set(start.seed, value);
    return value;
  };
}
