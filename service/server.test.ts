/*
 * Starts the real service in a child process on a free port and checks that it still answers HTTP
 * after a WebSocket connection with an unparsable path.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { WebSocket } from 'ws';

test("a connection to a malformed URL doesn't crash the service", async () => {
  // Listening on port 0 makes the system pick a free port, which is released again for the
  // service.
  const probe = createServer().listen(0);
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  const service = spawn(process.execPath, ['--import', 'tsx', 'service/server.ts'], {
    env: { ...process.env, PORT: String(port), SERVICE_SECRET: 'test' },
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  try {
    // The service first prints once it is listening, so connecting earlier could be refused.
    await once(service.stdout, 'data');
    const socket = new WebSocket(`ws://localhost:${port}//`);
    await once(socket, 'close');
    expect((await fetch(`http://localhost:${port}/api/v1/categories`)).status).toBe(200);
  } finally {
    service.kill();
  }
});
