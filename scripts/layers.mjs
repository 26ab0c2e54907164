/**
 * Holds the rooms of `src/` apart: who may import whom, and which packages belong to one room alone.
 * Types count like everything else; tests are free. Run as a program it checks every file, and that no two names
 * differ in capitals alone; see docs/architecture.md.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, relative } from 'node:path';

/** From the ground up: a room imports only from itself and from rooms before it. */
const ROOMS = [
  // What the service sends: types alone.
  'data/records',
  'theme',
  'platform',
  'navigation',
  'translations',
  'routes',
  'network',
  'data',
  'components/ui',
  'core',
  'components',
  'screens',
  // The entry, which puts the rooms together.
  'start',
  // Helps tests alone, so nothing may import it.
  'testing',
];

/** Packages that one room wraps for all the others. */
const OWNED_PACKAGES = [
  { room: 'navigation', packages: /^(@react-navigation\/|react-native-screens$)/ },
  {
    room: 'platform',
    packages:
      /^(expo-(?!image$|linear-gradient$|font$|asset$)|lottie-react-native|@lottiefiles\/|@sentry\/|@react-native-async-storage\/|@react-native-firebase\/)/,
  },
];

const NETWORK_CALL =
  /(?<![.\w])(?:(?:globalThis|window)\.)?(?:fetch\(|new (?:WebSocket|XMLHttpRequest|EventSource)\b)/g;
const TRANSPORT = 'src/platform/http.ts';

const STATEMENT = /^(?:import|export)\s+(?:[\w*{][^;'"]*?\sfrom\s*)?['"]([^'"]+)['"]/gm;
const CALL = /\b(?:import|require)\(\s*['"]([^'"]+)['"]\s*\)/g;

const roomOf = (path) =>
  ROOMS.find((room) => path.startsWith(`src/${room}/`) || path.startsWith(`src/${room}.`));
const sectionOf = (path) => /^src\/screens\/([^/]+)\//.exec(path)?.[1];

const importsOf = (source) =>
  [...source.matchAll(STATEMENT), ...source.matchAll(CALL)].map(({ 1: from, index }) => ({ from, index }));

/** The file inside the project that an import means, without its ending; undefined for a package. */
function targetOf(path, from) {
  if (from.startsWith('.')) return posix.join(posix.dirname(path), from);
  const alias = /^@(service|assets)?\/(.*)$/.exec(from);
  return alias ? `${alias[1] ?? 'src'}/${alias[2]}` : undefined;
}

function refusal(path, from) {
  const room = roomOf(path);
  const target = targetOf(path, from);
  if (!target) {
    const owner = OWNED_PACKAGES.find(({ packages }) => packages.test(from));
    return owner && room !== owner.room ? `only ${owner.room}/ uses this package` : undefined;
  }
  if (target.startsWith('service/')) return 'the app knows the service only over the network';
  if (!target.startsWith('src/')) return undefined;

  const targetRoom = roomOf(`${target}/`);
  if (!targetRoom) return 'this folder is in no room; name it in scripts/layers.mjs';
  if (ROOMS.indexOf(targetRoom) > ROOMS.indexOf(room)) return `${room}/ lies below ${targetRoom}/`;

  const targetSection = sectionOf(`${target}/`);
  const isOtherSection = targetSection && sectionOf(path) && targetSection !== sectionOf(path);
  if (isOtherSection && !/^src\/screens\/[^/]+\/shared$/.test(target)) {
    return 'of another section only its shared.ts may be used; open its screens through routes/';
  }
  return undefined;
}

/** What is wrong in one file of `src/`, as lines to print. */
export function brokenRules(path, source) {
  if (path.startsWith('src/testing/')) return [];
  if (!roomOf(path)) return [`${path}: this folder is in no room; name it in scripts/layers.mjs`];
  const at = (index) => `${path}:${source.slice(0, index).split('\n').length}`;
  const imports = importsOf(source).flatMap(({ from, index }) => {
    const reason = refusal(path, from);
    return reason ? [`${at(index)}: '${from}': ${reason}`] : [];
  });
  const code = source.replace(/\/\*[\s\S]*?\*\/|\/\/.*/g, (comment) => comment.replace(/[^\n]/g, ' '));
  const calls = path === TRANSPORT ? [] : [...code.matchAll(NETWORK_CALL)];
  return [
    ...imports,
    ...calls.map(({ index }) => `${at(index)}: only ${TRANSPORT} talks to the network; use its transport`),
  ];
}

const TYPES_ALONE = /^(?:import|export)\s+type\b/;
const ENDINGS = ['.ts', '.tsx', '/index.ts', '/index.tsx'];
const DRAWN = /^src\/(screens|components)\/.*\.tsx$/;

/**
 * Sections and their slices load at every start, with all that they import. What draws something loads when it is
 * first shown, so it has no place among that. `sources` holds the text of every file by its path.
 */
export function drawnAtStart(sources) {
  const importers = new Map([['src/screens/sections.ts', '']]);
  // The loop also comes to what it adds.
  for (const [path] of importers) {
    if (DRAWN.test(path)) continue;
    for (const { 0: statement, 1: from } of (sources.get(path) ?? '').matchAll(STATEMENT)) {
      if (TYPES_ALONE.test(statement)) continue;
      const target = targetOf(path, from);
      const file = ENDINGS.map((ending) => target + ending).find((name) => sources.has(name));
      if (file && !importers.has(file)) importers.set(file, path);
    }
  }
  return [...importers]
    .filter(([path]) => DRAWN.test(path))
    .map(([path, importer]) => `${importer}: ${path} would load at every start; load it when it is shown`);
}

/** What an import leaves out. */
const UNNAMED_ENDING = /(\.(web|ios|android|native))?\.[cm]?[jt]sx?$/;

/**
 * Macs and Windows take names that differ in capitals alone for one. To an import `Row.tsx` and `row.ts` are such a
 * pair as well, and so are `Row/index.tsx` and `row.ts`.
 */
export function alikeNames(paths) {
  const spellings = new Map();
  const alike = new Set();
  for (const path of paths) {
    const parts = path.replace(UNNAMED_ENDING, '').split('/');
    for (const count of parts.keys()) {
      const name = parts.slice(0, count + 1).join('/');
      const known = spellings.get(name.toLowerCase()) ?? name;
      spellings.set(name.toLowerCase(), known);
      if (known === name) continue;
      alike.add(
        `${name}: differs from ${known} in capitals alone, which Macs and Windows ignore; rename one of them`,
      );
      break;
    }
  }
  return [...alike];
}

/** What git ignores, and its own. */
const FOREIGN = /^(\..*|node_modules|build|dist|android|ios)$/;

function pathsIn(project) {
  const entries = readdirSync(project, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() && !FOREIGN.test(entry.name)
      ? readdirSync(join(project, entry.name), { recursive: true, withFileTypes: true })
      : entry,
  );
  return entries
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => relative(project, join(parentPath, name)).replaceAll('\\', '/'));
}

const program = process.argv[1] ?? '';
if (program.endsWith('layers.mjs')) {
  const project = join(dirname(program), '..');
  const paths = pathsIn(project);
  const sources = new Map(
    paths
      .filter((path) => /^src\/.*\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path))
      .map((path) => [path, readFileSync(join(project, path), 'utf8')]),
  );
  const broken = [
    ...[...sources].flatMap(([path, source]) => brokenRules(path, source)),
    ...drawnAtStart(sources),
    ...alikeNames(paths),
  ];
  for (const line of broken) console.log(line);
  process.exitCode = broken.length ? 1 : 0;
}
