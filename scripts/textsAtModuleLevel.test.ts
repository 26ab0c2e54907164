/*
 * Passes short pieces of source code to `findTextsAtModuleLevel`. The first table holds calls of
 * `t` that run once, while the module loads, and the second holds texts that are evaluated later
 * and so can follow the language.
 */
import { findTextsAtModuleLevel } from './textsAtModuleLevel';

test.each([
  ['an object', `const TABS = {\n  own: { title: t('label_own', 'Own') },\n};`, 2],
  ['an array', `export const NAMES = ['All', t('label_own', 'Own')];`, 1],
  ['a template string', `const TITLE = \`1. \${t(key)}\`;`, 1],
  ['an argument', `const slice = createSlice({ title: t('label_own', 'Own') });`, 1],
  ['an attribute', `const TITLE = <Title text={t('label_own', 'Own')} />;`, 1],
  ['a condition', `if (isWeb) {\n  show(t('label_own', 'Own'));\n}`, 2],
  ['a static field', `class Tabs {\n  static title = t('label_own', 'Own');\n}`, 2],
])('a call of `t` in %s is reported', (_, source, line) => {
  // Compares the whole list, so a call that is reported twice fails too. Lines count from 1: in
  // the first case, `t` is on the second line, which gives `file.tsx:2`.
  expect(findTextsAtModuleLevel(source, 'file.tsx')).toEqual([
    `file.tsx:${line}: this text would stay the same when the language changes; call \`t\` inside a function`,
  ]);
});

// The class field here differs from the one above only in lacking `static`, so it is evaluated for
// each instance.
test.each([
  ['a function', `export function title() { return t('label_own', 'Own'); }`],
  ['a function in a constant', `const TABS = { own: { title: () => t('label_own', 'Own') } };`],
  ['a method', `const TABS = { title() { return t('label_own', 'Own'); } };`],
  ['a field of a class', `class Tabs { title = t('label_own', 'Own'); }`],
  [
    'an element, which is translated when it renders',
    `const TITLE = <TranslatedText translationKey="a">A</TranslatedText>;`,
  ],
])('a text in %s is allowed', (_, source) => {
  expect(findTextsAtModuleLevel(source, 'file.tsx')).toEqual([]);
});
