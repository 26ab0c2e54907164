/**
 * `npm start`: the local service and the app, side by side until Ctrl-C. More arguments go to `expo start`.
 * With another service named in `.env` only the app.
 */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { giveUp, isFree, PROJECT, prepare, typescript } from './machine.mjs';

prepare();

const SETTINGS = join(PROJECT, '.env');
if (existsSync(SETTINGS)) process.loadEnvFile(SETTINGS);

const otherService = process.env.NUVRA_API_URL;
const servicePort = Number(process.env.NUVRA_SERVICE_PORT || 4000);
const expoArguments = process.argv.slice(2);
const appPort = Number(expoArguments[expoArguments.indexOf('--port') + 1]) || 8081;

async function needPort(port, remedy) {
  if (await isFree(port)) return;
  giveUp(`Port ${port} is taken; perhaps Nuvra is running already. To use another one: ${remedy}`);
}
if (!otherService) await needPort(servicePort, 'write NUVRA_SERVICE_PORT=4001 into the file .env');
// PowerShell takes the `--` of `npm start -- --port` for its own.
await needPort(appPort, 'node scripts/start.mjs --port 8082');

const children = [];

function stop(code) {
  for (const child of children) child.kill();
  process.exit(code);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

/** Starts a part and resolves with the line that tells it is ready; what follows that line is printed. */
function startPart(name, args, env, readyLine) {
  const child = spawn(process.execPath, args, {
    cwd: PROJECT,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  children.push(child);
  child.on('exit', (code) => {
    console.error(`\nThe ${name} has ended (code ${code}).`);
    stop(1);
  });
  return new Promise((resolve) => {
    let isReady = false;
    createInterface({ input: child.stdout }).on('line', (line) => {
      if (isReady) console.log(line);
      else if (line.includes(readyLine)) {
        isReady = true;
        resolve();
      }
    });
  });
}

const startService = () =>
  startPart('service', typescript('service/server.ts'), { PORT: String(servicePort) }, 'Sign in as');

const startApp = () =>
  startPart(
    'app',
    ['node_modules/expo/bin/cli', 'start', '--port', String(appPort), ...expoArguments],
    { EXPO_NO_TELEMETRY: '1', EXPO_NO_DEPENDENCY_VALIDATION: '1' },
    'Logs for your project',
  );

console.log('Starting Nuvra …');
await Promise.all([startApp(), ...(otherService ? [] : [startService()])]);

const address = Object.values(networkInterfaces())
  .flat()
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

console.log(`
  App        http://localhost:${appPort}
  On phones  ${address ? `http://${address}:${appPort} (same network)` : 'no address: this machine is in no network'}
  Service    ${otherService || `http://localhost:${servicePort}/dev`}
${otherService ? '' : '\n  Sign in    demo@nuvra.test, password collector\n'}
  Ctrl-C ends all.
`);
