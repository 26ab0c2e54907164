const now = performance.now.bind(performance);
let skipped = 0;

/** Call this to press a button again right away: most ignore presses within a second of the last one. */
export function skipCooldown(): void {
  skipped += 1000;
  performance.now = () => now() + skipped;
}
