import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { kept } from './kept';

const FONTS = join(__dirname, '../../assets/fonts');

/** The app's own font files, so that pictures and screens speak in the same faces. */
export const FONT_FILES = [
  ...['Poppins-SemiBold.ttf', 'Poppins-Black.ttf', 'Termina W05 Bold.ttf', 'Zuq Legend Bold.ttf'],
  'Russo One.ttf',
].map((file) => join(FONTS, file));

/** Font attributes as the files name themselves inside. */
export const FACE = {
  title: 'font-family="TerminaW05-Bold" font-weight="700"',
  legend: 'font-family="Zuq Legend" font-weight="800"',
  number: 'font-family="Russo One"',
  text: 'font-family="Poppins" font-weight="600"',
  black: 'font-family="Poppins" font-weight="900"',
};

/** A drawing: what stands inside `<svg>`, on a plane of its own size. */
export interface Drawing {
  width: number;
  height: number;
  body: string;
}

const svgText = ({ width, height, body }: Drawing) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${body}</svg>`;

/** Beside the event loop. */
const paint = (text: string, width: number) =>
  renderAsync(text, {
    fitTo: { mode: 'width', value: Math.max(1, Math.round(width)) },
    font: text.includes('<text')
      ? { fontFiles: FONT_FILES, loadSystemFonts: false }
      : { loadSystemFonts: false },
  });

/** The drawing as PNG, `width` pixels wide. */
export function toPng(drawing: Drawing, width = drawing.width): Promise<Uint8Array> {
  const text = svgText(drawing);
  return kept(`png ${width} ${text}`, async () => (await paint(text, width)).asPng());
}

/** The same as WebP: an eighth of the size, which is what a phone waits for. */
export function toWebp(drawing: Drawing, width: number): Promise<Uint8Array> {
  const text = svgText(drawing);
  return kept(`webp ${width} ${text}`, async () => {
    const { pixels, width: columns, height } = await paint(text, width);
    const raw = { width: columns, height, channels: 4, premultiplied: true } as const;
    return sharp(pixels, { raw }).webp({ quality: 86, effort: 1 }).toBuffer();
  });
}

/** A drawing as a picture to lay into others, as the value of `href`: what it names inside can't clash with theirs. */
export const asLayer = async (drawing: Drawing, width: number): Promise<string> =>
  `data:image/png;base64,${Buffer.from(await toPng(drawing, width)).toString('base64')}`;
