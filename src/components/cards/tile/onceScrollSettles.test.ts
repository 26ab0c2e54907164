/** @jest-environment jsdom */
import { onceScrollSettles } from './onceScrollSettles';

const list = document.body.appendChild(document.createElement('div'));

/** Scrolls for a number of frames, by a number of points in each. */
function scroll(frames: number, points: number) {
  for (let frame = 0; frame < frames; frame += 1) {
    jest.advanceTimersByTime(16);
    list.scrollTop += points;
    list.dispatchEvent(new Event('scroll'));
  }
}

test('items that appear while a list scrolls fast wait until it has settled, every time', () => {
  jest.useFakeTimers();
  for (const round of [1, 2]) {
    const runsNow = jest.fn();
    scroll(10, 20);
    onceScrollSettles(runsNow);
    expect(runsNow).toHaveBeenCalledTimes(1);

    const runsLater = jest.fn();
    const canceled = jest.fn();
    scroll(2, 200);
    onceScrollSettles(runsLater);
    onceScrollSettles(canceled)();
    scroll(40, 200);
    expect([round, runsLater.mock.calls.length]).toEqual([round, 0]);
    jest.advanceTimersByTime(400);
    expect([round, runsLater.mock.calls.length]).toEqual([round, 1]);
    expect(canceled).not.toHaveBeenCalled();
  }
  jest.useRealTimers();
});
