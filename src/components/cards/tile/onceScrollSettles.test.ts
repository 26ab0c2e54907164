/** @jest-environment jsdom */
import { onceScrollSettles } from './onceScrollSettles';

const list = document.body.appendChild(document.createElement('div'));

/** So many frames of scrolling, each by so many points. */
function scrolls(frames: number, points: number) {
  for (let frame = 0; frame < frames; frame += 1) {
    jest.advanceTimersByTime(16);
    list.scrollTop += points;
    list.dispatchEvent(new Event('scroll'));
  }
}

test('what comes into a list that flies by waits for its rest, each time anew', () => {
  jest.useFakeTimers();
  for (const flight of [1, 2]) {
    const read = jest.fn();
    scrolls(10, 20);
    onceScrollSettles(read);
    expect(read).toHaveBeenCalledTimes(1);

    const draw = jest.fn();
    const neverMind = jest.fn();
    scrolls(2, 200);
    onceScrollSettles(draw);
    onceScrollSettles(neverMind)();
    scrolls(40, 200);
    expect([flight, draw.mock.calls.length]).toEqual([flight, 0]);
    jest.advanceTimersByTime(400);
    expect([flight, draw.mock.calls.length]).toEqual([flight, 1]);
    expect(neverMind).not.toHaveBeenCalled();
  }
  jest.useRealTimers();
});
