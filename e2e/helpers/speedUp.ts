import type { User } from './User';

/** Plays videos at the browser's highest speed, for tests that only wait for them to end. */
export const speedUpVideos = ({ page }: User) =>
  page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      this.playbackRate = 16;
      return play.call(this);
    };
  });

export async function speedUpAnimations({ page }: User) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Animation.enable');
  await devTools.send('Animation.setPlaybackRate', { playbackRate: 10 });
}
