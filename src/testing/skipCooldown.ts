const now = performance.now.bind(performance);
let skipped = 0;

/** Buttons drop a press within a second of the last one. The next press after this call counts. */
export function skipCooldown(): void {
  skipped += 1000;
  performance.now = () => now() + skipped;
}
