/**
 * `npm test` runs all checks at the same time, `npm run check` only the quick ones. With `npm test`, a step without any
 * tests counts as failed.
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
import { ensureInstalled, PROJECT, runNode, typescriptArgs } from './machine.mjs';

ensureInstalled();

const IS_QUICK = process.argv.includes('quick');
const BUILD = join(PROJECT, 'build');
mkdirSync(BUILD, { recursive: true });

const BIOME = 'node_modules/@biomejs/biome/bin/biome';
const TSC = 'node_modules/typescript/bin/tsc';
/** Jest's workers inherit this memory limit. Without it, each of them may use several GB. */
const JEST = ['--max-old-space-size=1000', 'node_modules/jest/bin/jest.js'];
/** Leaves half of the processor's cores to the other steps, or to the developer. */
const HALF_THE_CORES = '--maxWorkers=50%';
const WHOLE_APP_TEST = 'src/screens/oddRecords.test.tsx';

const asTest = ({ code, output }) => ({ passed: code === 0 ? 1 : 0, failed: code === 0 ? 0 : 1, output });

const command = async (...args) => asTest(await runNode(args));

function findTestsNearChanges() {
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
  if (!existsSync(report)) return { passed: 0, failed: 1, output, failedFiles: [] };
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites, testResults } = JSON.parse(
    readFileSync(report, 'utf8'),
  );
  const failedSuites = testResults.filter(({ status }) => status === 'failed');
  const failures = failedSuites.map(({ name, message }) => `${relative(PROJECT, name)}\n\n${message}`);
  return {
    passed: numPassedTests,
    failed: numFailedTests + numRuntimeErrorTestSuites || (code === 0 ? 0 : 1),
    output: failures.join('\n\n') || output,
    failedFiles: failedSuites.map(({ name }) => name),
  };
}

async function unitTests() {
  if (IS_QUICK) {
    const nearby = findTestsNearChanges();
    return nearby.length
      ? jest(HALF_THE_CORES, '--runTestsByPath', ...nearby)
      : { passed: 0, failed: 0, output: '' };
  }
  // On a fresh clone, every worker would compile the same modules. Compile them once by running a single test first.
  if (!existsSync(join(BUILD, 'jest'))) await jest('--runTestsByPath', WHOLE_APP_TEST);
  const first = await jest(HALF_THE_CORES);
  if (first.failedFiles.length === 0) return first;
  // While the end-to-end tests keep the machine busy, a test can time out. A real fault fails again.
  console.log(`Retrying the failed unit tests:\n\n${first.output}\n`);
  const again = await jest('--maxWorkers=2', '--runTestsByPath', ...first.failedFiles);
  return { ...again, passed: first.passed + Math.max(0, first.failed - again.failed) };
}

const ANDROID_CODE = 'android/app/src/main/java/com/nuvra/mobile';

/** Generates the Android and iOS projects from `app.config.ts` in a temporary folder, and checks what they contain. */
async function checkNativeProjects() {
  const folder = mkdtempSync(join(tmpdir(), 'nuvra-native-'));
  try {
    for (const file of ['package.json', 'app.config.ts', 'assets', 'scripts/native']) {
      cpSync(join(PROJECT, file), join(folder, file), { recursive: true });
    }
    symlinkSync(join(PROJECT, 'node_modules'), join(folder, 'node_modules'), 'junction');
    const { code, output } = await runNode([EXPO, 'prebuild', '--no-install'], {
      cwd: folder,
      env: EXPO_ENV,
    });
    const contains = (file, text) =>
      existsSync(join(folder, file)) && readFileSync(join(folder, file), 'utf8').includes(text);
    const iosProblems = [
      !contains('ios/Nuvra/Info.plist', 'CFBundleVersion') && 'The iOS project is missing',
      // The App Store rejects apps that declare a background mode without using it.
      contains('ios/Nuvra/Info.plist', 'UIBackgroundModes') && 'The iOS app declares a background mode',
      // Without scenes, an app that is built with Xcode 27 won't launch.
      !contains('ios/Nuvra/Info.plist', 'UIApplicationSceneManifest') && 'The iOS app doesn’t support scenes',
    ];
    const problems = [
      !contains('android/app/build.gradle', 'versionCode') && 'The Android project is missing',
      // Minification can remove classes that are only looked up by name.
      !contains('android/gradle.properties', 'enableMinifyInReleaseBuilds=false') &&
        'The Android app is minified',
      !contains(`${ANDROID_CODE}/MainActivity.kt`, 'if (savedInstanceState != null) intent') &&
        'The Android app opens old links again after a restart',
      !['super.onCreate()\n    OkHttpClientProvider.set', '\nimport okhttp3', '\nprivate fun send('].every(
        (text) => contains(`${ANDROID_CODE}/MainApplication.kt`, text),
      ) && 'The Android app may send a purchase twice',
      // Expo doesn't generate iOS projects on Windows.
      ...(process.platform === 'win32' ? [] : iosProblems),
    ];
    const failed = code === 0 ? problems.filter(Boolean).length : problems.length;
    return {
      passed: problems.length - failed,
      failed,
      output: [output, ...problems.filter(Boolean)].join('\n'),
    };
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

async function testPhoneCode() {
  const files = { android: join(BUILD, 'android.js'), ios: join(BUILD, 'ios.js') };
  const bundle = await bundleForPhones(files);
  if (bundle.code !== 0) return asTest(bundle);
  const results = [];
  // One at a time, since each needs a lot of memory.
  for (const [platform, file] of Object.entries(files)) {
    results.push(await compileForPhone(file));
    results.push(await runNode(typescriptArgs('e2e/phones/run.ts', platform, file)));
  }
  const failures = results.filter(({ code }) => code !== 0);
  return {
    passed: results.length - failures.length,
    failed: failures.length,
    output: failures.map(({ output }) => output).join('\n\n'),
  };
}

/** Tests the code that an app built with `npx expo run:android` gets from Metro. One platform is enough. */
const testDebugBuild = () => command(...typescriptArgs('e2e/phones/run.ts', 'android'));

async function testInBrowser() {
  const chrome = findChrome();
  const build = await buildWeb();
  if (build.code !== 0) return asTest(build);
  const { code, output } = await runNode(typescriptArgs('e2e/run.ts'), { env: { CHROME: chrome } });
  const [, passed = 0, failed = 0] = /^(\d+) passed, (\d+) failed$/m.exec(output) ?? [];
  return { passed: Number(passed), failed: Number(failed) || (code === 0 ? 0 : 1), output };
}

const STEPS = {
  'format and lint': () => command(BIOME, 'check', '--error-on-warnings', '--max-diagnostics=100', '.'),
  layers: () => command('scripts/layers.mjs'),
  translations: () => command(...typescriptArgs('scripts/translations.ts', '--check')),
  types: () => command(TSC, '--noEmit', '--project', '.'),
  'unit tests': unitTests,
};

const SLOW_STEPS = {
  'end-to-end tests': testInBrowser,
  'phone code': testPhoneCode,
  'debug build': testDebugBuild,
  'native projects': checkNativeProjects,
};

async function run([name, step]) {
  const start = Date.now();
  const result = await step().catch((error) => ({ passed: 0, failed: 1, output: error.message }));
  const hasNoTests = result.passed + result.failed === 0 && !IS_QUICK;
  const failed = hasNoTests ? 1 : result.failed;
  const seconds = ((Date.now() - start) / 1000).toFixed(1).padStart(6);
  const counts = `${result.passed} passed${failed ? `, ${failed} failed` : ''}`;
  console.log(`${failed ? '✗' : '✓'} ${name.padEnd(18)}${seconds} s   ${counts}`);
  if (failed) console.log(`\n${hasNoTests ? 'No tests were found.\n' : ''}${result.output.trim()}\n`);
  return { passed: result.passed, failed };
}

const results = await Promise.all(Object.entries(IS_QUICK ? STEPS : { ...STEPS, ...SLOW_STEPS }).map(run));

const sum = (key) => results.reduce((total, result) => total + result[key], 0);
console.log(`\nTook ${(process.uptime() / 60).toFixed(1)} minutes`);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') ? 1 : 0;
