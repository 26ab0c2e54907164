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
