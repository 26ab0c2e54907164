import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { cached } from './diskCache';

const FONTS = join(__dirname, '../../assets/fonts');

/** The app's own fonts, so that images match the screens. */
export const FONT_FILES = [
  ...['Poppins-SemiBold.ttf', 'Poppins-Black.ttf', 'Termina W05 Bold.ttf', 'Zuq Legend Bold.ttf'],
  'Russo One.ttf',
].map((file) => join(FONTS, file));

/** The font names are the ones inside the font files. */
export const FACE = {
  title: 'font-family="TerminaW05-Bold" font-weight="700"',
  legend: 'font-family="Zuq Legend" font-weight="800"',
  number: 'font-family="Russo One"',
  text: 'font-family="Poppins" font-weight="600"',
  black: 'font-family="Poppins" font-weight="900"',
};

export interface Drawing {
  width: number;
  height: number;
  /** The content of the `<svg>` element. */
  body: string;
}

const svgText = ({ width, height, body }: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${body}</svg>`;

/** Renders in another thread, so the service can respond to requests in the meantime. */
const render = (text: string, width: number) =>
  renderAsync(text, {
    fitTo: { mode: 'width', value: Math.max(1, Math.round(width)) },
    font: text.includes('<text')
      ? { fontFiles: FONT_FILES, loadSystemFonts: false }
      : { loadSystemFonts: false },
  });

export function toPng(drawing: Drawing, width = drawing.width): Promise<Uint8Array> {
  const text = svgText(drawing);
  return cached(`png ${width} ${text}`, async () => (await render(text, width)).asPng());
}

/** A WebP file is much smaller than a PNG, so phones load it faster. */
export function toWebp(drawing: Drawing, width: number): Promise<Uint8Array> {
  const text = svgText(drawing);
  return cached(`webp ${width} ${text}`, async () => {
    const { pixels, width: columns, height } = await render(text, width);
    const raw = { width: columns, height, channels: 4, premultiplied: true } as const;
    return sharp(pixels, { raw }).webp({ quality: 86, effort: 1 }).toBuffer();
  });
}

/** Renders a drawing as a data URL, for an `<image>` in another drawing. This keeps the ids of the two apart. */
export const toDataUrl = async (drawing: Drawing, width: number): Promise<string> =>
  `data:image/png;base64,${Buffer.from(await toPng(drawing, width)).toString('base64')}`;
