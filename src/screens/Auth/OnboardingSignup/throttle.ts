/**
 * Runs `run` at most once in each `pause` of milliseconds: with the first value at once, and when the pause
 * ends with the last one that came meanwhile.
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
