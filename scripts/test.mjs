/**
 * `npm test`: everything that can be checked, side by side. `npm run check`: its quick part.
 * Every step tells how many tests passed and failed; a step that ran none has failed.
 */
import { spawnSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, relative } from 'node:path';
import { buildWeb, bundleForPhones, compileForPhone, EXPO, EXPO_ENV } from './appBuild.mjs';
import { findChrome } from './chrome.mjs';
import { PROJECT, prepare, runNode, typescript } from './machine.mjs';

prepare();

const QUICK = process.argv.includes('quick');
const BUILD = join(PROJECT, 'build');
mkdirSync(BUILD, { recursive: true });

const BIOME = 'node_modules/@biomejs/biome/bin/biome';
const TSC = 'node_modules/typescript/bin/tsc';
/** Jest's workers inherit the limit. Without one Node lets garbage lie up to 4 GB, in each. */
const JEST = ['--max-old-space-size=1000', 'node_modules/jest/bin/jest.js'];
/** The other half of the machine is for the journeys and builds, or for whoever works on. */
const HALF = '--maxWorkers=50%';
/** A test that opens the whole app. */
const WHOLE_APP = 'src/screens/oddRecords.test.tsx';

/** A command is one test: it passes by ending well. */
const asTest = ({ code, output }) => ({ passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1, output });

const command = async (...args) => asTest(await runNode(args));

/** The tests in the folders of all files that were changed since the last commit. */
function testsBesideChanges() {
  const { stdout } = spawnSync('git', ['status', '--porcelain', '-uall', '-z'], { cwd: PROJECT });
  const changed = String(stdout)
    .split('\0')
    .map((entry) => dirname(entry.slice(3)));
  return [...new Set(changed)]
    .filter((folder) => /^(src|service|scripts)\b/.test(folder) && existsSync(join(PROJECT, folder)))
    .flatMap((folder) => readdirSync(join(PROJECT, folder)).map((file) => `${folder}/${file}`))
    .filter((file) => /\.test\.tsx?$/.test(file));
}

async function jest(...args) {
  const report = join(BUILD, 'jest.json');
  rmSync(report, { force: true });
  const { code, output } = await runNode([...JEST, '--silent', '--json', `--outputFile=${report}`, ...args]);
  if (!existsSync(report)) return { passed: 0, failed: 1, output, stumbled: [] };
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites, testResults } = JSON.parse(
    readFileSync(report, 'utf8'),
  );
  const stumbled = testResults.filter(({ status }) => status === 'failed');
  const failures = stumbled.map(({ name, message }) => `${relative(PROJECT, name)}\n\n${message}`);
  return {
    passed: numPassedTests,
    failed: numFailedTests + numRuntimeErrorTestSuites || (code === 0 ? 0 : 1),
    output: failures.join('\n\n') || output,
    stumbled: stumbled.map(({ name }) => name),
  };
}

async function unitTests() {
  if (QUICK) {
    const nearby = testsBesideChanges();
    return nearby.length ? jest(HALF, '--runTestsByPath', ...nearby) : { passed: 0, failed: 0, output: '' };
  }
  // On a fresh clone each worker would translate the same modules. One test does it for all.
  if (!existsSync(join(BUILD, 'jest'))) await jest('--runTestsByPath', WHOLE_APP);
  const first = await jest(HALF);
  if (first.stumbled.length === 0) return first;
  // Beside the journeys a test can run out of time. A fault fails alone as well.
  console.log(`Once more:\n\n${first.output}\n`);
  const again = await jest('--maxWorkers=2', '--runTestsByPath', ...first.stumbled);
  return { ...again, passed: first.passed + Math.max(0, first.failed - again.failed) };
}

const MAIN_ACTIVITY = 'android/app/src/main/java/com/nuvra/mobile/MainActivity.kt';

/** Generates the Android and iOS projects from `app.config.ts`, in a folder of their own. */
async function nativeProjects() {
  const folder = mkdtempSync(join(tmpdir(), 'nuvra-native-'));
  try {
    for (const file of ['package.json', 'app.config.ts', 'assets']) {
      cpSync(join(PROJECT, file), join(folder, file), { recursive: true });
    }
    symlinkSync(join(PROJECT, 'node_modules'), join(folder, 'node_modules'), 'junction');
    const { code, output } = await runNode([EXPO, 'prebuild', '--no-install'], {
      cwd: folder,
      env: EXPO_ENV,
    });
    const holds = (file, text) =>
      existsSync(join(folder, file)) && readFileSync(join(folder, file), 'utf8').includes(text);
    const iosFaults = [
      !holds('ios/Nuvra/Info.plist', 'CFBundleVersion') && 'No iOS project',
      // The App Store refuses an app that claims one without need.
      holds('ios/Nuvra/Info.plist', 'UIBackgroundModes') && 'The iOS app claims a background mode',
      // Built with Xcode 27 it would end at launch.
      !holds('ios/Nuvra/Info.plist', 'UIApplicationSceneManifest') && 'The iOS app has no scenes',
    ];
    const faults = [
      !holds('android/app/build.gradle', 'versionCode') && 'No Android project',
      // Shrunk, it may lack what is only found by its name.
      !holds('android/gradle.properties', 'enableMinifyInReleaseBuilds=false') && 'The Android app is shrunk',
      !holds(MAIN_ACTIVITY, 'if (savedInstanceState != null) intent') && 'Android follows old links again',
      // On Windows Expo generates none.
      ...(process.platform === 'win32' ? [] : iosFaults),
    ];
    const failed = code === 0 ? faults.filter(Boolean).length : faults.length;
    return { passed: faults.length - failed, failed, output: [output, ...faults.filter(Boolean)].join('\n') };
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** The phones' app: its bundles compile, and a collector gets about in them. */
async function phones() {
  const files = { android: join(BUILD, 'android.js'), ios: join(BUILD, 'ios.js') };
  const bundle = await bundleForPhones(files);
  if (bundle.code !== 0) return asTest(bundle);
  const results = [];
  // One after the other, as each takes more than half a gigabyte.
  for (const [platform, file] of Object.entries(files)) {
    results.push(await compileForPhone(file));
    results.push(await runNode(typescript('e2e/phones/run.ts', platform, file)));
  }
  const failures = results.filter(({ code }) => code !== 0);
  return {
    passed: results.length - failures.length,
    failed: failures.length,
    output: failures.map(({ output }) => output).join('\n\n'),
  };
}

/** What `npx expo run:android` builds gets its code from Metro. One platform is enough. */
const debugBuild = () => command(...typescript('e2e/phones/run.ts', 'android'));

async function journeys() {
  const chrome = findChrome();
  const build = await buildWeb();
  if (build.code !== 0) return asTest(build);
  const { code, output } = await runNode(typescript('e2e/run.ts'), { env: { CHROME: chrome } });
  const [, passed = 0, failed = 0] = /^(\d+) passed, (\d+) failed$/m.exec(output) ?? [];
  return { passed: Number(passed), failed: Number(failed) || (code === 0 ? 0 : 1), output };
}

const STEPS = {
  format: () => command(BIOME, 'check', '--error-on-warnings', '--max-diagnostics=100', '.'),
  layers: () => command('scripts/layers.mjs'),
  translations: () => command(...typescript('scripts/translations.ts', '--check')),
  types: () => command(TSC, '--noEmit', '--project', '.'),
  tests: unitTests,
};

const SLOW_STEPS = {
  journeys,
  phones,
  'debug build': debugBuild,
  'native projects': nativeProjects,
};

async function run([name, step]) {
  const start = Date.now();
  const result = await step().catch((error) => ({ passed: 0, failed: 1, output: error.message }));
  const ranNothing = result.passed + result.failed === 0 && !QUICK;
  const failed = ranNothing ? 1 : result.failed;
  const seconds = ((Date.now() - start) / 1000).toFixed(1).padStart(6);
  const counts = `${result.passed} passed${failed ? `, ${failed} failed` : ''}`;
  console.log(`${failed ? '✗' : '✓'} ${name.padEnd(16)}${seconds} s   ${counts}`);
  if (failed) console.log(`\n${ranNothing ? 'No test ran.\n' : ''}${result.output.trim()}\n`);
  return { passed: result.passed, failed };
}

const results = await Promise.all(Object.entries(QUICK ? STEPS : { ...STEPS, ...SLOW_STEPS }).map(run));

const sum = (key) => results.reduce((total, result) => total + result[key], 0);
console.log(`\nTook ${(process.uptime() / 60).toFixed(1)} minutes`);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') ? 1 : 0;
