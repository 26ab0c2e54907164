import { COLOURS, match } from './match.js';

const SIZE = 96;

/** Each player as a round picture in the colour of the side. A letter stands for whoever has no portrait. */
export const faces = match.players.map(({ side, name, portrait }) => {
  const picture = document.createElement('canvas');
  picture.width = picture.height = SIZE;
  const art = picture.getContext('2d');
  art.beginPath();
  art.arc(SIZE / 2, SIZE / 2, SIZE / 2, 0, 7);
  art.fillStyle = COLOURS[side];
  art.fill();
  if (portrait) {
    const image = new Image();
    image.onload = () => {
      art.clip();
      // The face alone: shoulders don't tell people apart.
      art.drawImage(image, -SIZE * 0.14, -SIZE * 0.08, SIZE * 1.28, SIZE * 1.28);
    };
    image.src = portrait;
  } else {
    art.font = `800 ${SIZE * 0.56}px system-ui, sans-serif`;
    art.textAlign = 'center';
    art.fillStyle = '#fff';
    art.fillText(name.slice(0, 1), SIZE / 2, SIZE * 0.7);
  }
  return picture;
});
