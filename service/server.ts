import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { WebSocketServer } from 'ws';
import { DroppedConnection } from './core/faults';
import { createService } from './createService';
import { DEMO } from './world/seedUsers';

const SOCKET_PATH = '/api/v1/';

/** Signs the session tokens; kept in a file of its own so that a restart signs nobody out. */
function readSecret(): string {
  if (process.env.SERVICE_SECRET) return process.env.SERVICE_SECRET;
  const folder = join(__dirname, '.local');
  const file = join(folder, 'secret');
  try {
    return readFileSync(file, 'utf8');
  } catch {
    const secret = randomBytes(32).toString('hex');
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, secret, { mode: 0o600 });
    return secret;
  }
}

// The library that draws the pictures has Node report on itself, and that asks for the name of every connected
// address: without a network the first picture would hold up all calls for ten seconds.
Object.assign(process.report, { excludeNetwork: true });

const port = Number(process.env.PORT ?? 4000);
const seed = process.env.SERVICE_SEED;
// Tests name their seed, and want to meet only what they have asked for.
const service = createService({
  secret: readSecret(),
  seed,
  isLively: seed === undefined,
});

const server = createServer((incoming, outgoing) => {
  const answer = getRequestListener(async (request) => {
    try {
      return await service.fetch(request);
    } catch (error) {
      if (!(error instanceof DroppedConnection)) throw error;
      // The answer has to begin before it breaks off: without a word of it a browser asks once more by itself.
      outgoing.writeHead(200, { 'Access-Control-Allow-Origin': '*', 'Content-Length': 9 });
      outgoing.write('{', () => incoming.socket.destroy());
      return RESPONSE_ALREADY_SENT;
    }
  });
  return answer(incoming, outgoing);
});

// Longer than a journey lasts: a call fails when its connection, long unused, is closed at that very moment.
server.keepAliveTimeout = 5 * 60_000;

const sockets = new WebSocketServer({ server });
sockets.on('connection', (socket, request) => {
  // Any page may connect to any address, so this takes them as they come: not all can be parsed.
  const [address = ''] = (request.url ?? '').split('?');
  const client = service.connect(
    address.slice(SOCKET_PATH.length).replace(/\/$/, ''),
    { onMessage: (text) => socket.send(text), onClose: () => socket.close() },
    `http://${request.headers.host ?? 'localhost'}`,
  );
  socket.on('message', (data) => client.send(data.toString()));
  socket.on('close', () => client.close());
  socket.on('error', () => client.close());
});

// Steps that end by themselves are told at once, not only at the next request.
setInterval(() => service.world.clock.runDue(), 1000);

server.listen(port, () => {
  console.log(`Nuvra service on http://localhost:${port}, tools at http://localhost:${port}/dev`);
  console.log(`Sign in as ${DEMO.email} with the password ${DEMO.password}`);
});
