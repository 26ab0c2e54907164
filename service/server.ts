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

/**
 * Returns the secret that signs session tokens. By default, it is kept in a file, so that the sample users stay signed
 * in after a restart.
 */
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

// When the first image is drawn, resvg reads Node's diagnostic report, which looks up the host name of every
// connection. Without a network, that could block all calls for several seconds.
Object.assign(process.report, { excludeNetwork: true });

const port = Number(process.env.PORT ?? 4000);
const seed = process.env.SERVICE_SEED;
// End-to-end tests set a seed. In them, the user `rival` must not act on its own.
const service = createService({
  secret: readSecret(),
  seed,
  isRivalActive: seed === undefined,
});

const server = createServer((incoming, outgoing) => {
  const respond = getRequestListener(async (request) => {
    try {
      return await service.fetch(request);
    } catch (error) {
      if (!(error instanceof DroppedConnection)) throw error;
      // Send the start of a response, and only then break the connection. Otherwise, browsers retry on their own.
      outgoing.writeHead(200, { 'Access-Control-Allow-Origin': '*', 'Content-Length': 9 });
      outgoing.write('{', () => incoming.socket.destroy());
      return RESPONSE_ALREADY_SENT;
    }
  });
  return respond(incoming, outgoing);
});

// Keep idle connections open for longer than an end-to-end test runs: a request fails if its connection is just
// closing.
server.keepAliveTimeout = 5 * 60_000;

const sockets = new WebSocketServer({ server });
sockets.on('connection', (socket, request) => {
  // Don't parse this with `new URL`: any web page can connect, and a malformed URL would crash the service.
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

// Run due tasks even if no request comes, so that open apps are notified right away.
setInterval(() => service.world.clock.runDue(), 1000);

server.listen(port, () => {
  console.log(`Nuvra service on http://localhost:${port}, tools at http://localhost:${port}/dev`);
  console.log(`Sign in as ${DEMO.email} with the password ${DEMO.password}`);
});
