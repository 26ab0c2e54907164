import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { LocalService } from '../helpers/LocalService';
import { fetchDebugBundle } from './fetchDebugBundle';
import { runJourney, signIn } from './journey';
import { PhoneUser } from './PhoneUser';
import type { Platform } from './phone/Phone';

/**
 * `run.ts ios build/ios.js` runs the end-to-end test with a release bundle, and fails if there are any errors. Without
 * a bundle, it gets a debug build from Metro, and only signs in and opens the tabs.
 */
async function run([platform, file]: string[]) {
  const { code, address } = file
    ? { code: readFileSync(file, 'utf8'), address: undefined }
    : await fetchDebugBundle(platform as Platform);
  const bundle = new Script(code, { filename: file });
  const service = await LocalService.start();
  const user = new PhoneUser(platform as Platform, bundle, service, address);
  process.on('unhandledRejection', (error: Error) => user.errors.add(error.stack ?? String(error)));
  const reason = await (file ? runJourney : signIn)(user).catch((error: Error) => error.message);
  service.stop();
  for (const error of [reason, ...user.errors]) if (error) console.log(`${error}\n`);
  // Exit even if the app still has timers or requests running.
  process.exit(reason || user.errors.size ? 1 : 0);
}

run(process.argv.slice(2));
