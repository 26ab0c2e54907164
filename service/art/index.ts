import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { World } from '../world/World';
import { drawArt } from './catalogueArt';
import { flag } from './flags';
import { iconShapes } from './icons';
import { type Drawing, toWebp } from './svg';
import { drawCardById, drawFoilById, drawTemplate } from './templates';

export interface ImageFile {
  /** The MIME type. */
  type: string;
  body: Uint8Array;
}

type MaybeDrawing = Drawing | undefined | Promise<Drawing | undefined>;

/** Card images are twice as wide as their path says, which makes them sharper. */
const pixelWidth = (size = '402') => Math.min(Number(size) * 2, 804);

const isSmall = (size: string) => Number(size) < 402;

/** `width` is the image's width in pixels, by default the drawing's own. */
const ROUTES: {
  path: RegExp;
  width?: (...parts: string[]) => number;
  draw: (world: World, ...parts: string[]) => MaybeDrawing;
}[] = [
  {
    path: /^\/card-template\/render\/(\d+)x\d+\/([\w-]+)\.png$/,
    width: pixelWidth,
    draw: (world, size = '', uuid = '') => drawTemplate(world, uuid, isSmall(size)),
  },
  {
    path: /^\/card\/(\d+)\/\d+\/(\d+)x\d+\.png$/,
    width: (_id, size) => pixelWidth(size),
    draw: (world, id, size = '') => drawCardById(world, Number(id), isSmall(size)),
  },
  { path: /^\/card\/(\d+)\/\d+\/foil\.png$/, draw: (world, id) => drawFoilById(world, Number(id)) },
  { path: /^\/assets\/flags\/([\w-]+)\.png$/, draw: (_world, country = '') => flag(country) },
  { path: /^\/assets\/images\/blank\.png$/, draw: () => ({ width: 8, height: 8, body: '' }) },
  { path: /^\/assets\/images\/default\.png$/, draw: () => defaultAvatar },
  { path: /^\/category\/([\w-]+)\.png$/, draw: (world) => drawArt(world, 'category', '2', 'icon') },
  {
    // Images of packs are wider than usual, because the screen that opens a pack shows them large.
    path: /^\/art\/pack\/([\w-]+)\/([\w-]+)\.png$/,
    width: () => 720,
    draw: (world, id = '', role = '') => drawArt(world, 'pack', id, role),
  },
  {
    // Images of badges are wider than usual, because the screen of a single badge shows them large.
    path: /^\/art\/(badge|rank)\/([\w-]+)(?:\/icon)?\.png$/,
    width: () => 440,
    draw: (world, kind = '', id = '') => drawArt(world, kind, id, ''),
  },
  {
    path: /^\/art\/([\w-]+)\/([\w-]+)\/([\w-]+)\.png$/,
    draw: (world, kind = '', id = '', role = '') => drawArt(world, kind, id, role),
  },
  {
    // Images of prizes are wider than usual, because the screen after a win shows them large.
    path: /^\/art\/prize\/([\w-]+)\.png$/,
    width: () => 800,
    draw: (world, id = '') => drawArt(world, 'prize', id, ''),
  },
  {
    path: /^\/art\/([\w-]+)\/([\w-]+)\.png$/,
    draw: (world, kind = '', id = '') => drawArt(world, kind, id, ''),
  },
];

const defaultAvatar: Drawing = {
  width: 200,
  height: 200,
  body: `<rect width="200" height="200" fill="#1f2333"/><g transform="translate(28 34) scale(0.56)">${iconShapes('user-fill', '#65697b')}</g>`,
};

const THUMBNAIL_SCALE = 0.4;

/**
 * Draws the image or loads the video at a path of the CDN. Undefined if there is none. Images may have another format
 * than the path's extension says.
 */
export async function drawImage(path: string, world: World): Promise<ImageFile | undefined> {
  const fullSizePath = path.replace(/_thumb(\.\w+)$/, '$1');
  const video = fullSizePath.match(/^\/art\/video\/([\w-]+)\.mp4$/)?.[1];
  if (video) {
    const body = await readFile(join(__dirname, 'videos', `${video}.mp4`)).catch(() => undefined);
    return body && { type: 'video/mp4', body };
  }
  const vector = fullSizePath.match(/^\/card\/(\d+)\/\d+\/\w+\.svg$/)?.[1];
  if (vector) return drawVector(world, Number(vector));

  for (const { path: pattern, width, draw } of ROUTES) {
    const match = fullSizePath.match(pattern);
    if (!match) continue;
    const parts = match.slice(1);
    const drawing = await draw(world, ...parts);
    if (!drawing) return undefined;
    const size = (width?.(...parts) ?? drawing.width) * (fullSizePath === path ? 1 : THUMBNAIL_SCALE);
    return { type: 'image/webp', body: await toWebp(drawing, size) };
  }
  return undefined;
}

/** Returns a card as an SVG file. It contains a rendered image, since the viewer may not have the card's fonts. */
async function drawVector(world: World, cardId: number): Promise<ImageFile | undefined> {
  const drawing = drawCardById(world, cardId);
  if (!drawing) return undefined;
  const { width, height } = drawing;
  const image = Buffer.from(await toWebp(drawing, width * 2)).toString('base64');
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><image href="data:image/webp;base64,${image}" width="${width}" height="${height}"/></svg>`;
  return { type: 'image/svg+xml', body: Buffer.from(text) };
}
