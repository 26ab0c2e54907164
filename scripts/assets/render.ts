import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { FONT_FILES } from '../../service/art/svg';

const ASSETS = join(__dirname, '../../assets');

/** An SVG image. Its size is in points. */
export interface Drawing {
  width: number;
  height: number;
  /** The content of the `<svg>` element. */
  body: string;
  /** Matches the width and height by default. */
  viewBox?: string;
}

/** Renders a drawing as a PNG with `scale` pixels per point. */
export function rasterize(drawing: Drawing, scale: number) {
  const { width, height, body, viewBox = `0 0 ${width} ${height}` } = drawing;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${body}</svg>`;
  return new Resvg(svg, {
    fitTo: { mode: 'width', value: Math.round(width * scale) },
    font: { fontFiles: FONT_FILES, loadSystemFonts: false },
  })
    .render()
    .asPng();
}

/** Writes a file, by its path in `assets/`. */
export async function save(path: string, content: Uint8Array | string) {
  const file = join(ASSETS, path);
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, content);
}

/** Saves an image in three resolutions: `name.png`, `name@2x.png` and `name@3x.png`. */
export async function saveImage(path: string, drawing: Drawing) {
  for (const scale of [1, 2, 3]) {
    const png = await sharp(rasterize(drawing, scale))
      .png({ palette: true, quality: 90, effort: 8 })
      .toBuffer();
    await save(path.replace('.png', scale === 1 ? '.png' : `@${scale}x.png`), png);
  }
}

/** Saves a large image, such as a background, in a single resolution. The path's extension decides the format. */
export async function saveBackground(path: string, drawing: Drawing, scale = 2, quality = 78) {
  const image = sharp(rasterize(drawing, scale));
  const file = path.endsWith('.webp')
    ? image.webp({ quality, alphaQuality: 80 })
    : path.endsWith('.png')
      ? image.png({ palette: true, quality: 80, dither: 0.6, effort: 8 })
      : image.flatten({ background: '#08090d' }).jpeg({ quality, mozjpeg: true });
  await save(path, await file.toBuffer());
}
