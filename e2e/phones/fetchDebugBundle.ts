import { setTimeout as pause } from 'node:timers/promises';
import { EXPO, EXPO_ENV } from '../../scripts/appBuild.mjs';
import { runNode } from '../../scripts/machine.mjs';
import { freePort } from '../frame/LocalService';
import type { Platform } from './phone/Phone';

/** How a phone asks for the code of a debug build. Before it comes the platform. */
const OPTIONS =
  'dev=true&lazy=true&minify=false&app=com.nuvra.mobile&modulesOnly=false&runModule=true&excludeSource=true&sourcePaths=url-server';

/** Without it Node lets garbage lie, as much again. */
const FRUGAL = '--max-old-space-size=600';

/** The code of a debug build, from Metro as `npm start` runs it. */
export async function fetchDebugBundle(platform: Platform) {
  const port = String(await freePort());
  const address = `http://127.0.0.1:${port}/.expo/.virtual-metro-entry.bundle?platform=${platform}&${OPTIONS}`;
  const end = new AbortController();
  process.once('exit', () => end.abort());
  const ended = runNode([FRUGAL, EXPO, 'start', '--port', port, '--max-workers', '1'], {
    // It would download a debugger.
    env: { ...EXPO_ENV, EXPO_UNSTABLE_HEADLESS: '1' },
    signal: end.signal,
  }).then(({ output }) => {
    throw new Error(output);
  });

  async function answer(): Promise<Response> {
    for (;;) {
      const response = await fetch(address).catch(() => undefined);
      if (response) return response;
      // It doesn't listen yet.
      await pause(500);
    }
  }
  try {
    const response = await Promise.race([answer(), ended]);
    const code = await response.text();
    if (!response.ok) throw new Error(code);
    return { address, code };
  } finally {
    end.abort();
  }
}
