/*
 * Runs the journeys named on the command line and turns a failure into exit code 1.
 */
import { runJourneys } from './helpers/runJourneys';

runJourneys({ names: process.argv.slice(2) }).then((failed) => {
  process.exitCode = failed ? 1 : 0;
});
