/** In milliseconds. */
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Fails when it takes longer than so many milliseconds. */
export function withTimeout<Result>(work: Promise<Result>, patience: number): Promise<Result> {
  let limit: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    limit = setTimeout(() => reject(new Error('It takes too long')), patience);
  });
  return Promise.race([work, tooLong]).finally(() => clearTimeout(limit));
}
