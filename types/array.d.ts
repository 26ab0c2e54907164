/* Of what came to arrays after ES2022, phones have these two. */

interface Array<T> {
  findLast<Found extends T>(
    isMeant: (entry: T, index: number, all: T[]) => entry is Found,
  ): Found | undefined;
  findLast(isMeant: (entry: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(isMeant: (entry: T, index: number, all: T[]) => unknown): number;
}

interface ReadonlyArray<T> {
  findLast<Found extends T>(
    isMeant: (entry: T, index: number, all: readonly T[]) => entry is Found,
  ): Found | undefined;
  findLast(isMeant: (entry: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(isMeant: (entry: T, index: number, all: readonly T[]) => unknown): number;
}
