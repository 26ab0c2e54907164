/**
 * Stands in for a part of the phone of which only the `known` members matter. Every other member is a function that
 * does nothing, unless `create` returns something else for its name.
 */
export function stub<Known extends object>(
  known: Known,
  create: (name: string) => unknown = () => () => undefined,
): Known {
  return new Proxy(known, {
    get(target, name) {
      // With a function called `then`, `await` would take the stub for a promise.
      if (name in target || typeof name === 'symbol' || name === 'then') return Reflect.get(target, name);
      Reflect.set(target, name, create(name));
      return Reflect.get(target, name);
    },
  });
}
