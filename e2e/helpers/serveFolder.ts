import { readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, relative, sep } from 'node:path';
import { gzipSync } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.mp4': 'video/mp4',
  '.ico': 'image/x-icon',
};

const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.wasm', '.svg', '.ttf']);

export interface Site {
  url: string;
  close: () => void;
}

/**
 * Serves a web build on a free port, compressed like on a real host. Unknown paths without a file extension return
 * the app's page. All files are read at the start, so a new build doesn't affect running tests.
 */
export async function serveFolder(folder: string): Promise<Site> {
  const files = new Map<string, { type: string; isCompressed: boolean; content: Buffer }>();
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const path = join(entry.parentPath, entry.name);
    const ending = extname(path);
    const isCompressed = COMPRESSED.has(ending);
    const content = readFileSync(path);
    files.set(`/${relative(folder, path).split(sep).join('/')}`, {
      type: TYPES[ending] ?? 'application/octet-stream',
      isCompressed,
      content: isCompressed ? gzipSync(content) : content,
    });
  }

  const server = createServer((request, response) => {
    const path = decodeURIComponent((request.url ?? '/').split('?')[0] ?? '/');
    const file = files.get(path) ?? (extname(path) ? undefined : files.get('/index.html'));
    if (!file) return response.writeHead(404).end();
    response.writeHead(200, {
      'Content-Type': file.type,
      'Content-Length': file.content.length,
      ...(file.isCompressed ? { 'Content-Encoding': 'gzip' } : {}),
    });
    return response.end(file.content);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://localhost:${port}`, close: () => void server.close() };
}
