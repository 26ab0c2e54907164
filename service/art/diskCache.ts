import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const FOLDER = join(tmpdir(), 'nuvra-pictures');

/**
 * Keeps rendered images on disk, so that a restarted service, or the many services of the end-to-end tests, don't
 * render them again. `source` must contain everything that the image depends on.
 */
export async function cached(source: string, render: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = join(FOLDER, createHash('sha1').update(source).digest('hex'));
  const stored = await readFile(file).catch(() => undefined);
  if (stored) return stored;

  const image = await render();
  // Renaming the complete file keeps other processes from reading half of it. If writing fails, continue without a
  // cache.
  const temporary = `${file}-${process.pid}`;
  await mkdir(FOLDER, { recursive: true })
    .then(() => writeFile(temporary, image))
    .then(() => rename(temporary, file))
    .catch(() => undefined);
  return image;
}
