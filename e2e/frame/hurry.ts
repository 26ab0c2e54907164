import type { Player } from './Player';

/** For stories that only wait for films: they play at the browser's highest speed. */
export const hastensFilms = ({ page }: Player) =>
  page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      this.playbackRate = 16;
      return play.call(this);
    };
  });

/** For stories with many screens that come in one after the other: all of that moves ten times as fast. */
export async function hastensEntrances({ page }: Player) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Animation.enable');
  await browser.send('Animation.setPlaybackRate', { playbackRate: 10 });
}
