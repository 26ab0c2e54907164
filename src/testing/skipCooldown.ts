const now = performance.now.bind(performance);
let skipped = 0;

/** Call this to press again right after another press. Buttons ignore presses within a second of the last one. */
export function skipCooldown(): void {
  skipped += 1000;
  performance.now = () => now() + skipped;
}
