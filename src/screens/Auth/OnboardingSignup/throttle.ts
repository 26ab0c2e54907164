/**
 * Returns a function that calls `run` at most once per `pause` milliseconds: immediately with the first value, and
 * after the pause with the latest one.
 */
export function throttle<Value>(run: (value: Value) => void, pause: number): (value: Value) => void {
  let isPausing = false;
  let waiting: [Value] | undefined;

  const start = (value: Value) => {
    isPausing = true;
    setTimeout(end, pause);
    run(value);
  };
  const end = () => {
    isPausing = false;
    const last = waiting;
    waiting = undefined;
    if (last) start(...last);
  };

  return (value) => {
    if (isPausing) waiting = [value];
    else start(value);
  };
}
