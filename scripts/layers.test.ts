/*
 * Tests the three checks of the layers script on made-up paths and sources, without reading the
 * project. `checkImports` judges one file at a time, `findStartupComponents` follows imports
 * through a map of files, and `findSimilarNames` compares only paths. Each returns a list of
 * problems, so an empty list means that the input passes.
 */
import { checkImports, findSimilarNames, findStartupComponents } from './layers.mjs';

/**
 * Lies in the section `Packs`, so imports from `Market` cross sections, while `../Home/slice`
 * stays within `Packs`.
 */
const SCREEN = 'src/screens/Packs/ViewPack/index.tsx';

test.each([
  ['an import from a higher layer', 'src/data/packs/hooks.ts', `import { store } from '@/core/store';`],
  [
    'an import from a higher layer by a relative path',
    'src/theme/colors.ts',
    `import { x } from '../core/store';`,
  ],
  [
    'a lazy import from a higher layer',
    'src/core/a.ts',
    `const x = () => import('@/screens/Packs/ViewPack');`,
  ],
  ['a type import from a higher layer', 'src/data/a.ts', `import type { AppSlice } from '@/core/app/slice';`],
  ['an import of another section’s screen', SCREEN, `import { x } from '@/screens/Market/Home/slice';`],
  [
    'an import of React Navigation outside of its layer',
    SCREEN,
    `import { useNavigation } from '@react-navigation/native';`,
  ],
  ['an import of a native module outside of its layer', SCREEN, `import * as Haptics from 'expo-haptics';`],
  ['an import from the service', 'src/core/a.ts', `import { createService } from '@service/createService';`],
  ['a network request outside of the transport', SCREEN, `const load = () => fetch('/packs');`],
])('the check reports %s', (_, path, source) => {
  // An import gets at most one reason, the first rule it breaks. Only the count is checked, not
  // which rule was reported.
  expect(checkImports(path, source)).toHaveLength(1);
});

test.each([
  [
    'imports from lower layers',
    SCREEN,
    `import { a } from '@/core/store';\nimport { b } from '@/components/ui/Loader';`,
  ],
  ['imports from another section’s shared.ts', SCREEN, `import { a } from '@/screens/Market/shared';`],
  ['imports within a section', SCREEN, `import { a } from '../Home/slice';`],
  ['record types in every layer', 'src/platform/a.ts', `import type { Card } from '@/data/records';`],
  ['the transport, and `fetch` in a comment', SCREEN, `transport.fetch(url); // not fetch(url)`],
])('the check allows %s', (_, path, source) => {
  // The last row passes for two reasons: the dot before `fetch` rules out a match, and comments
  // are blanked before the search.
  expect(checkImports(path, source)).toEqual([]);
});

// The path followed is sections.ts, section.ts, slice.ts, shared.ts and then Price.tsx, which a
// re-export reaches. `Home/index.tsx` stays out because a dynamic import isn't followed, and
// `Row.tsx` because its import is type-only.
test('components that load at startup are reported, but not those that load later or only provide types', () => {
  const sources = new Map([
    ['src/screens/sections.ts', `import { packsSection } from './Packs/section';`],
    [
      'src/screens/Packs/section.ts',
      `import { slice } from './Home/slice';\nconst load = () => import('./Home');`,
    ],
    [
      'src/screens/Packs/Home/slice.ts',
      `import type { Row } from './Row';\nimport { sell } from '@/screens/Market/shared';`,
    ],
    ['src/screens/Packs/Home/Row.tsx', ''],
    ['src/screens/Packs/Home/index.tsx', ''],
    ['src/screens/Market/shared.ts', `export { sell } from './sell';\nexport { Price } from './Price';`],
    ['src/screens/Market/sell.ts', ''],
    ['src/screens/Market/Price.tsx', ''],
  ]);
  expect(findStartupComponents(sources)).toEqual([expect.stringContaining('src/screens/Market/Price.tsx')]);
});

test.each([
  ['a component and a helper', ['src/a/Row.tsx', 'src/a/row.ts']],
  ['a component and a helper for the browser', ['src/a/Row.tsx', 'src/a/row.web.ts']],
  ['a folder and a file', ['src/a/Row/index.tsx', 'src/a/row.ts']],
  ['two folders', ['assets/Cards/one.png', 'assets/cards/two.png', 'assets/cards/three.png']],
  ['two images', ['assets/one.png', 'assets/One.png']],
])('names that differ only in upper and lower case are reported: %s', (_, paths) => {
  // Three files in `Cards` and `cards` still give one problem: comparison stops at the first
  // differing folder, and the identical messages for two.png and three.png merge.
  expect(findSimilarNames(paths)).toHaveLength(1);
});

test('similar names are allowed if imports can tell the files apart', () => {
  // `Row.web.tsx` shortens to the same spelling as `Row.tsx`, `src/b/row.ts` is in another folder,
  // and `row.png` keeps its extension, so it never equals `row`.
  const paths = ['src/a/Row.tsx', 'src/a/Row.web.tsx', 'src/a/Row/slice.ts', 'src/b/row.ts', 'src/a/row.png'];
  expect(findSimilarNames(paths)).toEqual([]);
});
