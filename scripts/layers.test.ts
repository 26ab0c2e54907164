import { alikeNames, brokenRules, drawnAtStart } from './layers.mjs';

const SCREEN = 'src/screens/Packs/ViewPack/index.tsx';

test.each([
  ['a higher room', 'src/data/packs/hooks.ts', `import { store } from '@/core/store';`],
  ['a higher room by a relative path', 'src/theme/colors.ts', `import { x } from '../core/store';`],
  ['a higher room, lazily', 'src/core/a.ts', `const x = () => import('@/screens/Packs/ViewPack');`],
  ["a higher room's type", 'src/data/a.ts', `import type { AppSlice } from '@/core/app/slice';`],
  ["another section's screen", SCREEN, `import { x } from '@/screens/Market/Home/slice';`],
  ['React Navigation', SCREEN, `import { useNavigation } from '@react-navigation/native';`],
  ["a phone's module", SCREEN, `import * as Haptics from 'expo-haptics';`],
  ['the service', 'src/core/a.ts', `import { createService } from '@service/createService';`],
  ['the network', SCREEN, `const load = () => fetch('/packs');`],
])('refuses %s', (_, path, source) => {
  expect(brokenRules(path, source)).toHaveLength(1);
});

test.each([
  ['lower rooms', SCREEN, `import { a } from '@/core/store';\nimport { b } from '@/components/ui/Loader';`],
  ["what another section's shared.ts offers", SCREEN, `import { a } from '@/screens/Market/shared';`],
  ['its own section', SCREEN, `import { a } from '../Home/slice';`],
  ['records anywhere', 'src/platform/a.ts', `import type { Card } from '@/data/records';`],
  ['the transport, and talk of fetch', SCREEN, `transport.fetch(url); // not fetch(url)`],
])('allows %s', (_, path, source) => {
  expect(brokenRules(path, source)).toEqual([]);
});

test('refuses what is drawn among what loads at the start, but not what loads later or is only a type', () => {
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
  expect(drawnAtStart(sources)).toEqual([expect.stringContaining('src/screens/Market/Price.tsx')]);
});

test.each([
  ['a component and a helper', ['src/a/Row.tsx', 'src/a/row.ts']],
  ['the same for the browser', ['src/a/Row.tsx', 'src/a/row.web.ts']],
  ['a folder and a file', ['src/a/Row/index.tsx', 'src/a/row.ts']],
  ['two folders', ['assets/Cards/one.png', 'assets/cards/two.png', 'assets/cards/three.png']],
  ['two pictures', ['assets/one.png', 'assets/One.png']],
])('refuses names that differ in capitals alone: %s', (_, paths) => {
  expect(alikeNames(paths)).toHaveLength(1);
});

test('allows names that are the same, or differ in their ending where imports name it', () => {
  const paths = ['src/a/Row.tsx', 'src/a/Row.web.tsx', 'src/a/Row/slice.ts', 'src/b/row.ts', 'src/a/row.png'];
  expect(alikeNames(paths)).toEqual([]);
});
