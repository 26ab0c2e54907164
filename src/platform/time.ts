/* Durations in milliseconds. */
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Rejects if the work takes longer than `timeout` milliseconds. */
export function withTimeout<Result>(work: Promise<Result>, timeout: number): Promise<Result> {
  let limit: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    limit = setTimeout(() => reject(new Error('It takes too long')), timeout);
  });
  return Promise.race([work, tooLong]).finally(() => clearTimeout(limit));
}
