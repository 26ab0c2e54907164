import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Domain } from '../Domain';
import { part } from '../world/parts';
import type { World } from '../world/World';

interface PictureFile {
  /** As in the Content-Type header. */
  type: string;
  body: Uint8Array;
}

/** All cards of a category in one size and more: they are small. */
const MOST_KEPT = 4000;
const MOST_QR_TEXT = 800;

/** One grey pixel: what stands for a picture that nothing draws. */
const NEUTRAL: PictureFile = {
  type: 'image/png',
  body: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYGBgAAAABQABpfZFQAAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** Files that users have sent, by path. */
const uploads = part(() => new Map<string, PictureFile>());

export const putFile = (world: World, path: string, file: PictureFile) => void uploads(world).set(path, file);

/** The drawn pictures, by path; the longest unused goes first when there are too many. */
const drawn = part(() => new Map<string, Promise<PictureFile | undefined>>());

function draw(world: World, path: string): Promise<PictureFile | undefined> {
  const known = drawn(world);
  const picture =
    known.get(path) ?? import('../art').then(({ drawImage }) => drawImage(path, world)).catch(report);
  known.delete(path);
  known.set(path, picture);
  const [oldest] = known.keys();
  if (known.size > MOST_KEPT && oldest !== undefined) known.delete(oldest);
  return picture;
}

function report(error: unknown) {
  console.error(error);
  return undefined;
}

/** The first and last byte asked for: some phones play a video only when it comes in pieces. */
function rangeOf(header: string | undefined, length: number): [first: number, last: number] | undefined {
  const [, from = '', to = ''] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (from === '' && to === '') return undefined;
  const first = from === '' ? Math.max(0, length - Number(to)) : Number(from);
  const last = from === '' || to === '' ? length - 1 : Math.min(Number(to), length - 1);
  return first <= last ? [first, last] : undefined;
}

export const cdn: Domain = ({ web, world }) => {
  // A language without a file, or a name that is none, leaves the app's built-in English.
  web.get('/cdn/translations/mobile/:file{[a-zA-Z-]+\\.json}', async (context) => {
    const file = join(__dirname, '..', 'translations', context.req.param('file'));
    const text = await readFile(file, 'utf8').catch(() => '{}');
    return context.body(text, 200, { 'Content-Type': 'application/json' });
  });

  // The service's own QR codes: `/cdn/qr?text=…`.
  web.get('/cdn/qr', async (context) => {
    const { qrCode } = await import('../pages/qrCode');
    const text = (context.req.query('text') ?? '').slice(0, MOST_QR_TEXT);
    return context.body(new Uint8Array(qrCode(text)), 200, { 'Content-Type': 'image/png' });
  });

  web.get('/cdn/*', async (context) => {
    const path = context.req.path.slice('/cdn'.length);
    const whole = path.replace(/_thumb(\.\w+)$/, '$1');
    const uploaded = uploads(world).get(whole);
    const picture = uploaded ?? (await draw(world, path));
    if (!picture && path.endsWith('.mp4')) return context.notFound();
    const { type, body } = picture ?? NEUTRAL;
    const headers = {
      'Content-Type': type,
      'Cache-Control': picture ? 'public, max-age=3600' : 'no-store',
      'Accept-Ranges': 'bytes',
    };
    const range = rangeOf(context.req.header('range'), body.length);
    if (!range) return context.body(new Uint8Array(body), 200, headers);
    const [first, last] = range;
    const contentRange = `bytes ${first}-${last}/${body.length}`;
    return context.body(new Uint8Array(body.subarray(first, last + 1)), 206, {
      ...headers,
      'Content-Range': contentRange,
    });
  });
};
