import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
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

/** The drawing as PNG, `width` pixels wide; drawn beside the event loop. */
export function toPng(drawing: Drawing, width = drawing.width): Promise<Uint8Array> {
  const text = svgText(drawing);
  return kept(`${text} ${width}`, async () => {
    const picture = await renderAsync(text, {
      fitTo: { mode: 'width', value: Math.max(1, Math.round(width)) },
      font: drawing.body.includes('<text')
        ? { fontFiles: FONT_FILES, loadSystemFonts: false }
        : { loadSystemFonts: false },
    });
    return picture.asPng();
  });
}

const LAYERS = 300;
const layers = new Map<string, Promise<string>>();

/**
 * A drawing as a picture to lay into others (the value of `href`). It is drawn once and kept while it is in use:
 * one portrait serves all cards of a player in a tier.
 */
export function layer(key: string, draw: () => Drawing, width: number): Promise<string> {
  const known = layers.get(key);
  const picture =
    known ??
    toPng(draw(), width).then((png) => `data:image/png;base64,${Buffer.from(png).toString('base64')}`);
  // The latest used come last, so that the first is the one to drop.
  layers.delete(key);
  layers.set(key, picture);
  const oldest = layers.keys().next().value;
  if (layers.size > LAYERS && oldest !== undefined) layers.delete(oldest);
  return picture;
}
