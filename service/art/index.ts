import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { World } from '../world/World';
import { artOf } from './catalogueArt';
import { flag } from './flags';
import { iconShapes } from './marks';
import { type Drawing, toWebp } from './svg';
import { drawCardOf, drawFoilOf, drawTemplate } from './templates';

export interface Picture {
  type: string;
  body: Uint8Array;
}

type Answer = Drawing | undefined | Promise<Drawing | undefined>;

/** A finished card's size counts in points. Phones have two pixels and more for each. */
const sharpWidth = (size = '402') => Math.min(Number(size) * 2, 804);

/** The sizes below the largest are for lists. */
const isSmall = (size: string) => Number(size) < 402;

/** Drawings by path. `width` is the picture's in pixels; the drawing's own when left out. */
const ROUTES: {
  path: RegExp;
  width?: (...parts: string[]) => number;
  draw: (world: World, ...parts: string[]) => Answer;
}[] = [
  {
    path: /^\/card-template\/render\/(\d+)x\d+\/([\w-]+)\.png$/,
    width: sharpWidth,
    draw: (world, size = '', uuid = '') => drawTemplate(world, uuid, isSmall(size)),
  },
  {
    path: /^\/card\/(\d+)\/\d+\/(\d+)x\d+\.png$/,
    width: (_id, size) => sharpWidth(size),
    draw: (world, id, size = '') => drawCardOf(world, Number(id), isSmall(size)),
  },
  { path: /^\/card\/(\d+)\/\d+\/foil\.png$/, draw: (world, id) => drawFoilOf(world, Number(id)) },
  { path: /^\/assets\/flags\/([\w-]+)\.png$/, draw: (_world, country = '') => flag(country) },
  { path: /^\/assets\/images\/blank\.png$/, draw: () => ({ width: 8, height: 8, body: '' }) },
  { path: /^\/assets\/images\/default\.png$/, draw: () => nobody },
  { path: /^\/category\/([\w-]+)\.png$/, draw: (world) => artOf(world, 'category', '2', 'icon') },
  {
    // Seen large before it is opened.
    path: /^\/art\/pack\/([\w-]+)\/([\w-]+)\.png$/,
    width: () => 720,
    draw: (world, id = '', role = '') => artOf(world, 'pack', id, role),
  },
  {
    // A badge has a page of its own.
    path: /^\/art\/(badge|rank)\/([\w-]+)(?:\/icon)?\.png$/,
    width: () => 440,
    draw: (world, kind = '', id = '') => artOf(world, kind, id, ''),
  },
  {
    path: /^\/art\/([\w-]+)\/([\w-]+)\/([\w-]+)\.png$/,
    draw: (world, kind = '', id = '', role = '') => artOf(world, kind, id, role),
  },
  {
    // As wide as the phone when it has been won.
    path: /^\/art\/prize\/([\w-]+)\.png$/,
    width: () => 800,
    draw: (world, id = '') => artOf(world, 'prize', id, ''),
  },
  {
    path: /^\/art\/([\w-]+)\/([\w-]+)\.png$/,
    draw: (world, kind = '', id = '') => artOf(world, kind, id, ''),
  },
];

/** The avatar of those who have none. */
const nobody: Drawing = {
  width: 200,
  height: 200,
  body: `<rect width="200" height="200" fill="#1f2333"/><g transform="translate(28 34) scale(0.56)">${iconShapes('user-fill', '#65697b')}</g>`,
};

const THUMB = 0.4;

/** The picture that the picture host serves under a path, whose ending doesn't tell its format; none when nothing stands there. */
export async function drawPicture(path: string, world: World): Promise<Picture | undefined> {
  const whole = path.replace(/_thumb(\.\w+)$/, '$1');
  const video = whole.match(/^\/art\/video\/([\w-]+)\.mp4$/)?.[1];
  if (video) {
    const body = await readFile(join(__dirname, 'videos', `${video}.mp4`)).catch(() => undefined);
    return body && { type: 'video/mp4', body };
  }
  const vector = whole.match(/^\/card\/(\d+)\/\d+\/\w+\.svg$/)?.[1];
  if (vector) return drawVector(world, Number(vector));

  for (const { path: pattern, width, draw } of ROUTES) {
    const match = whole.match(pattern);
    if (!match) continue;
    const parts = match.slice(1);
    const drawing = await draw(world, ...parts);
    if (!drawing) return undefined;
    const size = (width?.(...parts) ?? drawing.width) * (whole === path ? 1 : THUMB);
    return { type: 'image/webp', body: await toWebp(drawing, size) };
  }
  return undefined;
}

/** A card as SVG. It holds the finished picture, since the viewer's machine lacks the card's fonts. */
async function drawVector(world: World, cardId: number): Promise<Picture | undefined> {
  const drawing = drawCardOf(world, cardId);
  if (!drawing) return undefined;
  const { width, height } = drawing;
  const picture = Buffer.from(await toWebp(drawing, width * 2)).toString('base64');
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><image href="data:image/webp;base64,${picture}" width="${width}" height="${height}"/></svg>`;
  return { type: 'image/svg+xml', body: Buffer.from(text) };
}
