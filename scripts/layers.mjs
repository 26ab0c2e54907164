/**
 * Checks the layers of `src/`, which are described in docs/architecture.md. Type imports count too; tests may import
 * anything.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, posix, relative } from 'node:path';

/** Lowest first. A layer imports only from itself and from the layers before it. */
const LAYERS = [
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
  // `start.tsx`, which connects the layers.
  'start',
  // Helpers for tests. Nothing else may import them.
  'testing',
];

/** Packages that only one layer uses. The others use that layer's wrappers. */
const OWNED_PACKAGES = [
  { layer: 'navigation', packages: /^(@react-navigation\/|react-native-screens$)/ },
  {
    layer: 'platform',
    packages:
      /^(expo-(?!image$|linear-gradient$|font$|asset$)|lottie-react-native|@lottiefiles\/|@sentry\/|@react-native-async-storage\/|@react-native-firebase\/)/,
  },
];

const NETWORK_CALL =
  /(?<![.\w])(?:(?:globalThis|window)\.)?(?:fetch\(|new (?:WebSocket|XMLHttpRequest|EventSource)\b)/g;
const TRANSPORT = 'src/platform/http.ts';

const STATEMENT = /^(?:import|export)\s+(?:[\w*{][^;'"]*?\sfrom\s*)?['"]([^'"]+)['"]/gm;
const CALL = /\b(?:import|require)\(\s*['"]([^'"]+)['"]\s*\)/g;

const layerOf = (path) =>
  LAYERS.find((layer) => path.startsWith(`src/${layer}/`) || path.startsWith(`src/${layer}.`));
const sectionOf = (path) => /^src\/screens\/([^/]+)\//.exec(path)?.[1];

const importsOf = (source) =>
  [...source.matchAll(STATEMENT), ...source.matchAll(CALL)].map(({ 1: from, index }) => ({ from, index }));

/** The path of the imported file within the project, usually without its extension. Undefined for a package. */
function targetOf(path, from) {
  if (from.startsWith('.')) return posix.join(posix.dirname(path), from);
  const alias = /^@(service|assets)?\/(.*)$/.exec(from);
  return alias ? `${alias[1] ?? 'src'}/${alias[2]}` : undefined;
}

/** Why the file at `path` may not import `from`. Undefined if it may. */
function findViolation(path, from) {
  const layer = layerOf(path);
  const target = targetOf(path, from);
  if (!target) {
    const owner = OWNED_PACKAGES.find(({ packages }) => packages.test(from));
    return owner && layer !== owner.layer ? `only ${owner.layer}/ may use this package` : undefined;
  }
  if (target.startsWith('service/')) return 'the app may reach the service only over the network';
  if (!target.startsWith('src/')) return undefined;

  const targetLayer = layerOf(`${target}/`);
  if (!targetLayer) return 'this folder belongs to no layer; add it to scripts/layers.mjs';
  if (LAYERS.indexOf(targetLayer) > LAYERS.indexOf(layer))
    return `${layer}/ is a lower layer than ${targetLayer}/`;

  const targetSection = sectionOf(`${target}/`);
  const isOtherSection = targetSection && sectionOf(path) && targetSection !== sectionOf(path);
  if (isOtherSection && !/^src\/screens\/[^/]+\/shared$/.test(target)) {
    return 'only the shared.ts of another section may be imported; open its screens through routes/';
  }
  return undefined;
}

export function checkImports(path, source) {
  if (path.startsWith('src/testing/')) return [];
  if (!layerOf(path)) return [`${path}: this folder belongs to no layer; add it to scripts/layers.mjs`];
  const at = (index) => `${path}:${source.slice(0, index).split('\n').length}`;
  const imports = importsOf(source).flatMap(({ from, index }) => {
    const reason = findViolation(path, from);
    return reason ? [`${at(index)}: '${from}': ${reason}`] : [];
  });
  const code = source.replace(/\/\*[\s\S]*?\*\/|\/\/.*/g, (comment) => comment.replace(/[^\n]/g, ' '));
  const calls = path === TRANSPORT ? [] : [...code.matchAll(NETWORK_CALL)];
  return [
    ...imports,
    ...calls.map(({ index }) => `${at(index)}: use the transport of ${TRANSPORT} for network requests`),
  ];
}

const TYPE_IMPORT = /^(?:import|export)\s+type\b/;
const EXTENSIONS = ['.ts', '.tsx', '/index.ts', '/index.tsx'];
const COMPONENT = /^src\/(screens|components)\/.*\.tsx$/;

/**
 * Finds components that load at startup, because `src/screens/sections.ts` imports them directly or through other
 * files. They should load only when they are first shown. `sources` maps the files' paths to their text.
 */
export function findStartupComponents(sources) {
  const importers = new Map([['src/screens/sections.ts', '']]);
  // Follow the imports of each file. This also visits the imported files, because the loop adds them to the map.
  for (const [path] of importers) {
    if (COMPONENT.test(path)) continue;
    for (const { 0: statement, 1: from } of (sources.get(path) ?? '').matchAll(STATEMENT)) {
      if (TYPE_IMPORT.test(statement)) continue;
      const target = targetOf(path, from);
      const file = EXTENSIONS.map((extension) => target + extension).find((name) => sources.has(name));
      if (file && !importers.has(file)) importers.set(file, path);
    }
  }
  return [...importers]
    .filter(([path]) => COMPONENT.test(path))
    .map(
      ([path, importer]) =>
        `${importer}: ${path} would load at every start; import it where it is first shown`,
    );
}

/** The part of a file name that imports leave out. */
const OMITTED_EXTENSION = /(\.(web|ios|android|native))?\.[cm]?[jt]sx?$/;

/**
 * Finds names that differ only in upper and lower case: macOS and Windows treat them as the same file. Ignores
 * extensions, because imports leave them out: `Row.tsx` and `Row/index.tsx` conflict with `row.ts`.
 */
export function findSimilarNames(paths) {
  const spellings = new Map();
  const problems = new Set();
  for (const path of paths) {
    const parts = path.replace(OMITTED_EXTENSION, '').split('/');
    for (const count of parts.keys()) {
      const name = parts.slice(0, count + 1).join('/');
      const known = spellings.get(name.toLowerCase()) ?? name;
      spellings.set(name.toLowerCase(), known);
      if (known === name) continue;
      problems.add(
        `${name}: differs from ${known} only in upper and lower case, which macOS and Windows ignore; rename one of them`,
      );
      break;
    }
  }
  return [...problems];
}

const IGNORED = /^(\..*|node_modules|build|dist|android|ios)$/;

function pathsIn(project) {
  const entries = readdirSync(project, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() && !IGNORED.test(entry.name)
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
  const problems = [
    ...[...sources].flatMap(([path, source]) => checkImports(path, source)),
    ...findStartupComponents(sources),
    ...findSimilarNames(paths),
  ];
  for (const line of problems) console.log(line);
  process.exitCode = problems.length ? 1 : 0;
}
