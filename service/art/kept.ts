import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const FOLDER = join(tmpdir(), 'nuvra-pictures');

/**
 * A picture that an earlier run may have drawn already: every start begins with none, and every journey starts a
 * service of its own. `source` is all that the picture depends on.
 */
export async function kept(source: string, draw: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = join(FOLDER, createHash('sha1').update(source).digest('hex'));
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;

  const picture = await draw();
  // In one go, as others may read it at this moment. Where nothing can be written it is drawn again.
  const fresh = `${file}-${process.pid}`;
  await mkdir(FOLDER, { recursive: true })
    .then(() => writeFile(fresh, picture))
    .then(() => rename(fresh, file))
    .catch(() => undefined);
  return picture;
}
