import type { World } from './World';

/**
 * Adds a domain's own data to the world. After `const boards = domainState((world) => new Map<number, Board>())`,
 * `boards(world)` returns that world's map. It is created on first use, and every new world gets its own.
 */
export function domainState<Value>(make: (world: World) => Value): (world: World) => Value {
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
 * Computes a value once per seed. All worlds with that seed share it, which makes tests start faster. So don't change
 * the value, and keep out of it everything that differs between worlds, such as dates.
 */
export function memoizeBySeed<Start extends { seed: string }, Value>(make: (start: Start) => Value) {
  const made = new Map<string, Value>();
  return (start: Start): Value => {
    const value = made.get(start.seed) ?? make(start);
    made.set(start.seed, value);
    return value;
  };
}
