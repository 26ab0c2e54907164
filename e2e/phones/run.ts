import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { LocalService } from '../frame/LocalService';
import { fetchDebugBundle } from './fetchDebugBundle';
import { PhonePlayer } from './PhonePlayer';
import type { Platform } from './phone/Phone';
import { signIn, walk } from './walk';

/**
 * `run.ts ios build/ios.js` walks through a phone's bundle, and fails if the app or the phone complains. Without a
 * bundle it signs in with a debug build, which gets its code from Metro.
 */
async function run([platform, file]: string[]) {
  const { code, address } = file
    ? { code: readFileSync(file, 'utf8'), address: undefined }
    : await fetchDebugBundle(platform as Platform);
  const bundle = new Script(code, { filename: file });
  const service = await LocalService.start();
  const player = new PhonePlayer(platform as Platform, bundle, service, address);
  process.on('unhandledRejection', (error: Error) => player.complaints.add(error.stack ?? String(error)));
  const reason = await (file ? walk : signIn)(player).catch((error: Error) => error.message);
  service.stop();
  for (const complaint of [reason, ...player.complaints]) if (complaint) console.log(`${complaint}\n`);
  // What the phone still waits for doesn't matter any more.
  process.exit(reason || player.complaints.size ? 1 : 0);
}

run(process.argv.slice(2));
