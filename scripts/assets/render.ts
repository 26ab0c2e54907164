import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { FONT_FILES } from '../../service/art/svg';

const ASSETS = join(__dirname, '../../assets');

/** A drawing of its own size in points; it is written once for each pixel density. */
export interface Drawing {
  width: number;
  height: number;
  /** What stands inside the `<svg>` element. */
  body: string;
  /** The part of the plane that `body` is drawn on; the drawing's own size when left out. */
  viewBox?: string;
}

export function rasterise(drawing: Drawing, scale: number) {
  const { width, height, body, viewBox = `0 0 ${width} ${height}` } = drawing;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${body}</svg>`;
  return new Resvg(svg, {
    fitTo: { mode: 'width', value: Math.round(width * scale) },
    font: { fontFiles: FONT_FILES, loadSystemFonts: false },
  })
    .render()
    .asPng();
}

export async function save(path: string, content: Uint8Array | string) {
  const file = join(ASSETS, path);
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, content);
}

/** Writes `name.png`, `name@2x.png` and `name@3x.png`. */
export async function savePicture(path: string, drawing: Drawing) {
  for (const scale of [1, 2, 3]) {
    const png = await sharp(rasterise(drawing, scale))
      .png({ palette: true, quality: 90, effort: 8 })
      .toBuffer();
    await save(path.replace('.png', scale === 1 ? '.png' : `@${scale}x.png`), png);
  }
}

/** Writes one picture without densities, for grounds that fill the screen: JPEG or WebP by the path's ending. */
export async function saveGround(path: string, drawing: Drawing, scale = 2, quality = 78) {
  const picture = sharp(rasterise(drawing, scale));
  const file = path.endsWith('.webp')
    ? picture.webp({ quality, alphaQuality: 80 })
    : path.endsWith('.png')
      ? picture.png({ palette: true, quality: 80, dither: 0.6, effort: 8 })
      : picture.flatten({ background: '#08090d' }).jpeg({ quality, mozjpeg: true });
  await save(path, await file.toBuffer());
}
