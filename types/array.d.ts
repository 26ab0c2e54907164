/* Phones support these methods, which are newer than the ES2022 types. */

interface Array<T> {
  /**
   * Must precede the general overload, as TypeScript takes the first match: a guard for string on
   * (string | number)[] gives string | undefined.
   */
  findLast<Found extends T>(
    isMatch: (entry: T, index: number, all: T[]) => entry is Found,
  ): Found | undefined;
  findLast(isMatch: (entry: T, index: number, all: T[]) => unknown): T | undefined;
  /**
   * Gives -1 if nothing matches, where findLast gives undefined.
   */
  findLastIndex(isMatch: (entry: T, index: number, all: T[]) => unknown): number;
}

interface ReadonlyArray<T> {
  findLast<Found extends T>(
    isMatch: (entry: T, index: number, all: readonly T[]) => entry is Found,
  ): Found | undefined;
  findLast(isMatch: (entry: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(isMatch: (entry: T, index: number, all: readonly T[]) => unknown): number;
}
