import { runJourneys } from '../e2e/frame/runJourneys';
import { ensureWebBuild } from './appBuild.mjs';

/** `npm run shots -- start`: walks the journey and leaves a picture of each step in `build/shots/start/`. */
async function shoot() {
  await ensureWebBuild();
  const failed = await runJourneys({ names: process.argv.slice(2), withPictures: true });
  console.log('The pictures are in build/shots/.');
  process.exitCode = failed ? 1 : 0;
}

shoot().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
