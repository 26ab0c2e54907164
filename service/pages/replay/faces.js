/*
 * Draws a round token for each player, in the order of `match.players`: a disc in the side's
 * colour with the portrait, or else the first letter of the name.
 */
import { COLORS, match } from './match.js';

const SIZE = 96;

export const faces = match.players.map(({ side, name, portrait }) => {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SIZE;
  const context = canvas.getContext('2d');
  context.beginPath();
  context.arc(SIZE / 2, SIZE / 2, SIZE / 2, 0, 7);
  context.fillStyle = COLORS[side];
  context.fill();
  if (portrait) {
    const image = new Image();
    image.onload = () => {
      // Runs after the canvas was handed out, so the plain disc shows until then. The circle is
      // still the current path and cuts the portrait round.
      context.clip();
      // Zoom in on the face.
      context.drawImage(image, -SIZE * 0.14, -SIZE * 0.08, SIZE * 1.28, SIZE * 1.28);
    };
    image.src = portrait;
  } else {
    context.font = `800 ${SIZE * 0.56}px system-ui, sans-serif`;
    context.textAlign = 'center';
    context.fillStyle = '#fff';
    context.fillText(name.slice(0, 1), SIZE / 2, SIZE * 0.7);
  }
  return canvas;
});
