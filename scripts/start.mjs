/**
 * `npm start`: runs the local service and the app until Ctrl-C. If `.env` names another service, runs only the app.
 * Arguments are passed on to `expo start`.
 */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { ensureInstalled, exitWithError, isPortFree, PROJECT, typescriptArgs } from './machine.mjs';

ensureInstalled();

const SETTINGS = join(PROJECT, '.env');
// Has to run before the settings below are read. Variables that are already set in the shell take
// precedence over the file.
if (existsSync(SETTINGS)) process.loadEnvFile(SETTINGS);

const otherService = process.env.NUVRA_API_URL;
const servicePort = Number(process.env.NUVRA_SERVICE_PORT || 4000);
const expoArguments = process.argv.slice(2);
/**
 * Without `--port`, `indexOf` gives -1, so this reads the first argument. `--web` or no argument
 * at all becomes NaN, which falls back to 8081, while `--port 8082` gives 8082.
 */
const appPort = Number(expoArguments[expoArguments.indexOf('--port') + 1]) || 8081;

async function checkPort(port, howToChange) {
  if (await isPortFree(port)) return;
  exitWithError(
    `Port ${port} is already in use. Is Nuvra already running? To use another port, ${howToChange}`,
  );
}
if (!otherService) await checkPort(servicePort, 'add NUVRA_SERVICE_PORT=4001 to the file .env');
// Don't suggest `npm start -- --port 8082`: PowerShell removes the `--`.
await checkPort(appPort, 'run: node scripts/start.mjs --port 8082');

const children = [];

/**
 * Exits right after killing the children, so their `exit` handlers don't get to report an
 * unexpected stop.
 */
function stop(code) {
  for (const child of children) child.kill();
  process.exit(code);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

/** Starts a process, and resolves once it prints `readyLine`. Its output, except errors, is shown only from then on. */
function startProcess(name, args, env, readyLine) {
  const child = spawn(process.execPath, args, {
    cwd: PROJECT,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  children.push(child);
  // Any exit that `stop` didn't cause counts as unexpected, even with code 0. It also ends the
  // other process, so that neither keeps running alone.
  child.on('exit', (code) => {
    console.error(`\nThe ${name} has stopped unexpectedly (exit code ${code}).`);
    stop(1);
  });
  // This promise never rejects: if the process ends before it is ready, the `exit` handler above
  // ends the whole script.
  return new Promise((resolve) => {
    let isReady = false;
    createInterface({ input: child.stdout }).on('line', (line) => {
      if (isReady) console.log(line);
      else if (line.includes(readyLine)) {
        // The ready line itself isn't printed, only the lines after it.
        isReady = true;
        resolve();
      }
    });
  });
}

const startService = () =>
  startProcess(
    'local service',
    typescriptArgs('service/server.ts'),
    { PORT: String(servicePort) },
    'Sign in as',
  );

const startApp = () =>
  startProcess(
    'app',
    ['node_modules/expo/bin/cli', 'start', '--port', String(appPort), ...expoArguments],
    { EXPO_NO_TELEMETRY: '1', EXPO_NO_DEPENDENCY_VALIDATION: '1' },
    'Logs for your project',
  );

console.log('Starting Nuvra …');
// Both start at the same time. Waiting for both keeps the summary below from appearing before the
// addresses in it can be used.
await Promise.all([startApp(), ...(otherService ? [] : [startService()])]);

/**
 * Takes the first IPv4 address that isn't internal, such as 127.0.0.1. Without a network there is
 * none, and `address` is undefined.
 */
const address = Object.values(networkInterfaces())
  .flat()
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

console.log(`
  App        http://localhost:${appPort}
  On phones  ${address ? `http://${address}:${appPort} (same network)` : 'not available: this computer is not connected to a network'}
  Service    ${otherService || `http://localhost:${servicePort}/dev`}
${otherService ? '' : '\n  Sign in    demo@nuvra.test, password collector\n'}
  Press Ctrl-C to stop.
`);
