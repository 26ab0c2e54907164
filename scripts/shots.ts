import { runJourneys } from '../e2e/helpers/runJourneys';
import { ensureWebBuild } from './appBuild.mjs';

/**
 * `npm run shots -- start` runs the end-to-end test `e2e/start.journey.ts` and saves a screenshot of each step in
 * `build/shots/start/`.
 */
async function run() {
  await ensureWebBuild();
  const failed = await runJourneys({ names: process.argv.slice(2), withScreenshots: true });
  console.log('Screenshots saved to build/shots/');
  process.exitCode = failed ? 1 : 0;
}

run().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
