/** Installs missing packages and runs a TypeScript file: `node scripts/run.mjs FILE ARGUMENTS`. */
import { spawn } from 'node:child_process';
import { ensureInstalled, PROJECT, typescriptArgs } from './machine.mjs';

ensureInstalled();
const [file, ...args] = process.argv.slice(2);
// Ctrl-C also stops the program that is started below. Keep this process running until the program has exited.
process.on('SIGINT', () => {});
spawn(process.execPath, typescriptArgs(file, ...args), { cwd: PROJECT, stdio: 'inherit' }).on(
  'close',
  (code) => {
    process.exitCode = code ?? 1;
  },
);
