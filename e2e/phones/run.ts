import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { LocalService } from '../frame/LocalService';
import { PhonePlayer } from './PhonePlayer';
import type { Platform } from './phone/Phone';
import { walk } from './walk';

/** `run.ts ios build/ios.js` walks through a phone's bundle, and fails if the app or the phone complains. */
async function run([platform, file = '']: string[]) {
  const service = await LocalService.start();
  const bundle = new Script(readFileSync(file, 'utf8'), { filename: file });
  const player = new PhonePlayer(platform as Platform, bundle, service);
  process.on('unhandledRejection', (error: Error) => player.complaints.add(error.stack ?? String(error)));
  const reason = await walk(player).catch((error: Error) => error.message);
  service.stop();
  for (const complaint of [reason, ...player.complaints]) if (complaint) console.log(`${complaint}\n`);
  // What the phone still waits for doesn't matter any more.
  process.exit(reason || player.complaints.size ? 1 : 0);
}

run(process.argv.slice(2));
