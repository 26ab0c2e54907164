/*
 * Turns a text into a PNG of its QR code, by drawing the dark modules as an SVG path and rendering
 * that.
 */
import { Resvg } from '@resvg/resvg-js';
import { toQR } from 'toqr';

const QUIET_ZONE = 4;
const WIDTH = 480;

export function qrCode(text: string): Uint8Array {
  const modules = toQR(text);
  // The modules are one flat square, row by row: 441 of them give 21 per side, and 29 with the
  // quiet zone.
  const size = Math.sqrt(modules.length);
  const full = size + 2 * QUIET_ZONE;
  let path = '';
  modules.forEach((isDark, index) => {
    if (isDark) path += `M${(index % size) + QUIET_ZONE} ${Math.floor(index / size) + QUIET_ZONE}h1v1h-1z`;
  });
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${full} ${full}">
    <path fill="#fff" d="M0 0h${full}v${full}h-${full}z"/><path d="${path}"/></svg>`;
  return new Resvg(svg, { fitTo: { mode: 'width', value: WIDTH } }).render().asPng();
}
