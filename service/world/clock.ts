export interface Step {
  id: number;
  /** What ends, for the development page: "Level upgrade of card 12". */
  name: string;
  due: number;
  run: () => void;
}

export type Clock = ReturnType<typeof createClock>;

/**
 * Things that the service finishes some time after the request. Nothing ticks by itself: the steps that are
 * due run before every request, and the server also asks once a second, so tests need no timers.
 */
export function createClock(presentNow: () => number) {
  let steps: Step[] = [];
  let shift = 0;
  const now = () => presentNow() + shift;
  let count = 0;

  function runWhere(isDue: (step: Step) => boolean) {
    const due = steps.filter(isDue).sort((one, other) => one.due - other.due);
    steps = steps.filter((step) => !due.includes(step));
    for (const step of due) step.run();
  }

  return {
    now,
    /** When the world began. */
    start: now(),
    /** The date text of a moment so many milliseconds from now. */
    date: (offset = 0) => new Date(now() + offset).toISOString(),
    /** Does something as if it had happened so many milliseconds ago: for a world that has a past. */
    ago(milliseconds: number, run: () => void) {
      shift = -milliseconds;
      run();
      shift = 0;
    },
    later(name: string, milliseconds: number, run: () => void) {
      count += 1;
      steps.push({ id: count, name, due: now() + milliseconds, run });
    },
    pending: (): readonly Step[] => steps,
    runDue: () => runWhere((step) => step.due <= now()),
    /** Ends a step now, or all of them. */
    finish: (id?: number) => runWhere((step) => id === undefined || step.id === id),
  };
}
