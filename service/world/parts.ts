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
