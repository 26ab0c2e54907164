import { setTimeout as wait } from 'node:timers/promises';
import { EXPO, EXPO_ENV } from '../../scripts/appBuild.mjs';
import { runNode } from '../../scripts/machine.mjs';
import { freePort } from '../helpers/LocalService';
import type { Platform } from './phone/Phone';

/**
 * URL parameters with which an Android phone requests a debug build, except `platform`. iPhones send nearly the same
 * ones.
 */
const OPTIONS =
  'dev=true&lazy=true&minify=false&app=com.nuvra.mobile&modulesOnly=false&runModule=true&excludeSource=true&sourcePaths=url-server';

/** Without this limit, Node would free memory less often and use more. */
const MEMORY_LIMIT = '--max-old-space-size=600';

/** Starts Metro, and returns the code of a debug build and the address that it was loaded from. */
export async function fetchDebugBundle(platform: Platform) {
  const port = String(await freePort());
  const address = `http://127.0.0.1:${port}/.expo/.virtual-metro-entry.bundle?platform=${platform}&${OPTIONS}`;
  const metro = new AbortController();
  process.once('exit', () => metro.abort());
  const failure = runNode([MEMORY_LIMIT, EXPO, 'start', '--port', port, '--max-workers', '1'], {
    // Otherwise, Expo downloads a debugger.
    env: { ...EXPO_ENV, EXPO_UNSTABLE_HEADLESS: '1' },
    signal: metro.signal,
  }).then(({ output }) => {
    throw new Error(output);
  });

  async function fetchBundle(): Promise<Response> {
    for (;;) {
      const response = await fetch(address).catch(() => undefined);
      if (response) return response;
      // Metro is still starting.
      await wait(500);
    }
  }
  try {
    const response = await Promise.race([fetchBundle(), failure]);
    const code = await response.text();
    if (!response.ok) throw new Error(code);
    return { address, code };
  } finally {
    metro.abort();
  }
}
