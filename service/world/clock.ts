export interface ScheduledTask {
  id: number;
  /** Describes the task at `/dev`. */
  name: string;
  /** When to run the task, in milliseconds since 1970. */
  due: number;
  run: () => void;
}

export type Clock = ReturnType<typeof createClock>;

/**
 * The world's time, and the tasks that the service runs later, such as finishing a level upgrade. The clock has no
 * timer of its own: due tasks run before API calls, and once a second in the server.
 */
export function createClock(currentTime: () => number) {
  let tasks: ScheduledTask[] = [];
  let offset = 0;
  const now = () => currentTime() + offset;
  let count = 0;

  function runWhere(isDue: (task: ScheduledTask) => boolean) {
    const due = tasks.filter(isDue).sort((one, other) => one.due - other.due);
    tasks = tasks.filter((task) => !due.includes(task));
    for (const task of due) task.run();
  }

  return {
    now,
    /** When the world was created, in milliseconds since 1970. */
    start: now(),
    /** The time `fromNow` milliseconds from now, in ISO 8601 format. */
    date: (fromNow = 0) => new Date(now() + fromNow).toISOString(),
    /** Runs a function with the clock set back, to give the world's initial data a past. */
    ago(milliseconds: number, run: () => void) {
      offset = -milliseconds;
      run();
      offset = 0;
    },
    later(name: string, milliseconds: number, run: () => void) {
      count += 1;
      tasks.push({ id: count, name, due: now() + milliseconds, run });
    },
    pending: (): readonly ScheduledTask[] => tasks,
    runDue: () => runWhere((task) => task.due <= now()),
    /** Runs a task now instead of when it is due; without an id, all tasks. */
    finish: (id?: number) => runWhere((task) => id === undefined || task.id === id),
  };
}
