import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Domain } from '../Domain';
import { domainState } from '../world/parts';
import type { World } from '../world/World';

interface CdnFile {
  /** MIME type, such as 'image/png'. */
  type: string;
  body: Uint8Array;
}

/** Enough for all card templates of a category in one size. */
const MAX_RENDERED_FILES = 4000;
const MAX_QR_TEXT_LENGTH = 800;

/** A gray pixel, sent for images that don't exist. */
const PLACEHOLDER: CdnFile = {
  type: 'image/png',
  body: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAACXBIWXMAAAPoAAAD6AG1e1JrAAAADElEQVQI12NoaGgAAAMEAYGa8M1PAAAAAElFTkSuQmCC',
    'base64',
  ),
};

const uploads = domainState(() => new Map<string, CdnFile>());

export const putFile = (world: World, path: string, file: CdnFile) => void uploads(world).set(path, file);

/** Cache of rendered images, by path. If it is full, the least recently used one is dropped. */
const rendered = domainState(() => new Map<string, Promise<CdnFile | undefined>>());

function render(world: World, path: string): Promise<CdnFile | undefined> {
  const cache = rendered(world);
  const file =
    cache.get(path) ?? import('../art').then(({ drawImage }) => drawImage(path, world)).catch(report);
  cache.delete(path);
  cache.set(path, file);
  const [oldest] = cache.keys();
  if (cache.size > MAX_RENDERED_FILES && oldest !== undefined) cache.delete(oldest);
  return file;
}

function report(error: unknown) {
  console.error(error);
  return undefined;
}

/** Reads the `Range` header: some phones play a video only if they can load it in parts. */
function rangeOf(header: string | undefined, length: number): [first: number, last: number] | undefined {
  const [, from = '', to = ''] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (from === '' && to === '') return undefined;
  const first = from === '' ? Math.max(0, length - Number(to)) : Number(from);
  const last = from === '' || to === '' ? length - 1 : Math.min(Number(to), length - 1);
  return first <= last ? [first, last] : undefined;
}

export const cdn: Domain = ({ web, world }) => {
  // If a language has no file, send no texts: the app then shows its built-in English.
  web.get('/cdn/translations/mobile/:file{[a-zA-Z-]+\\.json}', async (context) => {
    const file = join(__dirname, '..', 'translations', context.req.param('file'));
    const text = await readFile(file, 'utf8').catch(() => '{}');
    return context.body(text, 200, { 'Content-Type': 'application/json' });
  });

  // QR codes for setting up two-factor sign-in: `/cdn/qr?text=…`.
  web.get('/cdn/qr', async (context) => {
    const { qrCode } = await import('../pages/qrCode');
    const text = (context.req.query('text') ?? '').slice(0, MAX_QR_TEXT_LENGTH);
    return context.body(new Uint8Array(qrCode(text)), 200, { 'Content-Type': 'image/png' });
  });

  web.get('/cdn/*', async (context) => {
    const path = context.req.path.slice('/cdn'.length);
    const whole = path.replace(/_thumb(\.\w+)$/, '$1');
    const uploaded = uploads(world).get(whole);
    const file = uploaded ?? (await render(world, path));
    if (!file && path.endsWith('.mp4')) return context.notFound();
    const { type, body } = file ?? PLACEHOLDER;
    const headers = {
      'Content-Type': type,
      'Cache-Control': file ? 'public, max-age=3600' : 'no-store',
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
