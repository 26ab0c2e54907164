/**
 * A part of the phone of which only what is `known` matters here. Everything else can be called as well and
 * does nothing, unless `other` makes something else of its name.
 */
export function quiet<Known extends object>(
  known: Known,
  other: (name: string) => unknown = () => () => undefined,
): Known {
  return new Proxy(known, {
    get(target, name) {
      // Asked for `then`, it would pass for a promise.
      if (name in target || typeof name === 'symbol' || name === 'then') return Reflect.get(target, name);
      Reflect.set(target, name, other(name));
      return Reflect.get(target, name);
    },
  });
}
