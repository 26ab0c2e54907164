/*
 * Renders the streets and buildings of the match from above into a canvas of its own and returns
 * that. The data is in cells of CELL pixels each, so a map 20 cells wide gives a canvas of 720
 * pixels. Everything is painted back to front, from the dark ground and the lights up to the
 * roofs.
 */
import { COLORS, match } from './match.js';

const CELL = 36;

/** The map never changes, so this is done only once. */
export function drawMap() {
  const { width, height, buildings, colors } = match;
  const canvas = document.createElement('canvas');
  canvas.width = width * CELL;
  canvas.height = height * CELL;
  const context = canvas.getContext('2d');
  context.fillStyle = '#151827';
  context.fillRect(0, 0, canvas.width, canvas.height);

  for (const [y, color] of [
    [0, COLORS.ct],
    [canvas.height, COLORS.t],
  ]) {
    // Centred on the top or bottom edge, so only half of each circle of light falls on the map.
    const light = context.createRadialGradient(
      canvas.width / 2,
      y,
      0,
      canvas.width / 2,
      y,
      canvas.width * 0.7,
    );
    light.addColorStop(0, `${color}66`);
    // The same colour at zero opacity, so the light fades out without changing its hue.
    light.addColorStop(1, `${color}00`);
    context.fillStyle = light;
    context.fillRect(0, 0, canvas.width, canvas.height);
  }

  context.fillStyle = '#ffffff07';
  for (let x = 0; x < width; x += 1) {
    // The first row alternates between 0 and 1 from column to column, so tinted cells touch only
    // at their corners.
    for (let y = x % 2; y < height; y += 2) context.fillRect(x * CELL, y * CELL, CELL, CELL);
  }

  // Street lamps at the intersections.
  for (let x = 0; x <= width; x += 5) {
    for (let y = 5; y < height; y += 5) {
      const lamp = context.createRadialGradient(x * CELL, y * CELL, 0, x * CELL, y * CELL, CELL * 2.4);
      lamp.addColorStop(0, '#ffd98a40');
      lamp.addColorStop(1, '#ffd98a00');
      context.fillStyle = lamp;
      // The square just encloses the lamp's circle, 2.4 cells in each direction, so no light is
      // cut off except at the map's edge.
      context.fillRect((x - 2.4) * CELL, (y - 2.4) * CELL, CELL * 4.8, CELL * 4.8);
    }
  }

  // The inset applies to both sides of a box, so two adjacent buildings have 6 pixels between
  // them.
  const box = ({ x, y, ...size }, color, { shift = 0, inset = 3 } = {}) => {
    context.fillStyle = color;
    context.beginPath();
    context.roundRect(
      x * CELL + inset + shift,
      y * CELL + inset + shift,
      size.width * CELL - 2 * inset,
      size.height * CELL - 2 * inset,
      6,
    );
    context.fill();
  };
  // A separate pass, so that no shadow lands on a building that is already drawn.
  for (const building of buildings) box(building, '#00000080', { shift: 14 });
  for (const building of buildings) {
    const { x, y, width: breadth, height: depth } = building;
    box(building, colors[1]);
    // Shortening the roof by 0.35 cells, about 13 pixels, uncovers the wall at the lower edge and
    // makes the building look raised.
    const roof = { ...building, height: depth - 0.35 };
    box(roof, colors[0]);
    // Moonlight on one half of the roof, and a skylight.
    box({ ...roof, height: roof.height / 2 }, '#ffffff26');
    box({ x: x + breadth / 2 - 0.35, y: y + depth * 0.55, width: 0.7, height: 0.5 }, '#ffe9a8', { inset: 2 });
  }
  return canvas;
}
