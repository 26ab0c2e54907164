/*
 * Paints the map onto a canvas outside the page and returns it. Positions and sizes come in cells,
 * and CELL turns them into pixels. Later layers cover earlier ones, so the order counts: ground,
 * glow of the two sides, chequered pattern, lamps, shadows, buildings.
 */
import { COLOURS, match } from './match.js';

const CELL = 36;

/** The map from above at night: drawn once, and then shown as a picture. */
export function drawGround() {
  const { width, height, buildings, colours } = match;
  const picture = document.createElement('canvas');
  picture.width = width * CELL;
  picture.height = height * CELL;
  const art = picture.getContext('2d');
  art.fillStyle = '#151827';
  art.fillRect(0, 0, picture.width, picture.height);

  // Each side's ground shines in its colour.
  for (const [y, colour] of [
    [0, COLOURS.ct],
    [picture.height, COLOURS.t],
  ]) {
    const light = art.createRadialGradient(
      picture.width / 2,
      y,
      0,
      picture.width / 2,
      y,
      picture.width * 0.7,
    );
    // The two digits added are the opacity, 66 being 40 percent, so the colour itself must have
    // the form #rrggbb.
    light.addColorStop(0, `${colour}66`);
    light.addColorStop(1, `${colour}00`);
    art.fillStyle = light;
    art.fillRect(0, 0, picture.width, picture.height);
  }

  art.fillStyle = '#ffffff07';
  for (let x = 0; x < width; x += 1) {
    // Starting at `x % 2` shifts odd columns by one cell, which makes a chessboard: column 0 tints
    // rows 0, 2 and 4, column 1 rows 1, 3 and 5.
    for (let y = x % 2; y < height; y += 2) art.fillRect(x * CELL, y * CELL, CELL, CELL);
  }

  // Lamps at the crossings.
  for (let x = 0; x <= width; x += 5) {
    for (let y = 5; y < height; y += 5) {
      const lamp = art.createRadialGradient(x * CELL, y * CELL, 0, x * CELL, y * CELL, CELL * 2.4);
      lamp.addColorStop(0, '#ffd98a40');
      lamp.addColorStop(1, '#ffd98a00');
      art.fillStyle = lamp;
      art.fillRect((x - 2.4) * CELL, (y - 2.4) * CELL, CELL * 4.8, CELL * 4.8);
    }
  }

  // Takes cells, but `shift` and `inset` are pixels. With the default inset, a building of 2 by 3
  // cells becomes 66 by 102 pixels.
  const box = ({ x, y, ...size }, colour, { shift = 0, inset = 3 } = {}) => {
    art.fillStyle = colour;
    art.beginPath();
    art.roundRect(
      x * CELL + inset + shift,
      y * CELL + inset + shift,
      size.width * CELL - 2 * inset,
      size.height * CELL - 2 * inset,
      6,
    );
    art.fill();
  };
  // All shadows come before the first building, or they would darken the roofs of neighbours.
  for (const building of buildings) box(building, '#00000080', { shift: 14 });
  for (const building of buildings) {
    const { x, y, width: breadth, height: depth } = building;
    box(building, colours[1]);
    // The roof ends 0.35 cells short, so a strip of the wall below stays visible.
    const roof = { ...building, height: depth - 0.35 };
    box(roof, colours[0]);
    // The half of the roof that lies in the moonlight, and a skylight.
    box({ ...roof, height: roof.height / 2 }, '#ffffff26');
    box({ x: x + breadth / 2 - 0.35, y: y + depth * 0.55, width: 0.7, height: 0.5 }, '#ffe9a8', { inset: 2 });
  }
  return picture;
}
