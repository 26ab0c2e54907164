/** Runs a TypeScript program of the project, with everything installed: `node scripts/run.mjs FILE ARGUMENTS`. */
import { spawn } from 'node:child_process';
import { PROJECT, prepare, typescript } from './machine.mjs';

prepare();
const [file, ...args] = process.argv.slice(2);
// Ctrl-C reaches both; the program itself decides when to end.
process.on('SIGINT', () => {});
spawn(process.execPath, typescript(file, ...args), { cwd: PROJECT, stdio: 'inherit' }).on('close', (code) => {
  process.exitCode = code ?? 1;
});
