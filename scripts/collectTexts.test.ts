/*
 * Checks which translation keys and English texts `collectTexts` finds in snippets of source code.
 * Each row of the table gives a description, a snippet and the expected texts by key. A separate
 * test covers a key that can't be matched to one text.
 */
import { collectTexts } from './collectTexts';

// A key that names its property claims that text first. With `titleKey`, `title`, `key` and
// `text`, 'T' goes to `titleKey`, which leaves only 'M' for `key`.
test.each([
  ['a call of `t`', `t('button_ok', 'OK')`, { button_ok: 'OK' }],
  [
    'the text of an element',
    `<TranslatedText translationKey="a">Hi there</TranslatedText>`,
    { a: 'Hi there' },
  ],
  [
    'a text with several lines, joined as React does',
    `<TranslatedText translationKey="a">\n  One{' '}\n  two\n  three\n</TranslatedText>`,
    { a: 'One two three' },
  ],
  ['the label of an element', `<AuthButton translationKey="a" label="Sign in" />`, { a: 'Sign in' }],
  [
    'texts whose keys name their property',
    `<Empty title="T" titleTranslationKey="a" message="M" messageTranslationKey="b" />`,
    { a: 'T', b: 'M' },
  ],
  [
    'a text next to another whose key names its property',
    `({ titleKey: 'a', title: 'T', key: 'b', text: 'M' })`,
    { a: 'T', b: 'M' },
  ],
  ['a text whose key names its property', `<MenuEntry textKey="a" text="Alerts" />`, { a: 'Alerts' }],
  [
    'both texts of a condition',
    `<TranslatedText translationKey={isNew ? 'a' : 'b'}>{isNew ? 'New' : 'Old'}</TranslatedText>`,
    { a: 'New', b: 'Old' },
  ],
  [
    'a table of texts',
    `const rows = [{ translationKey: 'a', text: 'One' }, { key: 'b', text: 'Two' }]`,
    { a: 'One', b: 'Two' },
  ],
  [
    'the buttons of a dialog',
    `[{ label: 'CANCEL', handlePress }, { label: 'OK', translationKey: 'button_ok', handlePress }]`,
    { cancel: 'CANCEL', button_ok: 'OK' },
  ],
  [
    'no texts that are only known at runtime',
    't(key, text); t(`label_` + key, `Pick`); <A translationKey={key}>{text}</A>',
    {},
  ],
])('collecting texts finds %s', (_, source, expected) => {
  // Drops the locations and compares as an object, so the order of the texts doesn't matter, and a
  // repeated key would keep only its last text.
  const texts = collectTexts(source, 'file.tsx').map(({ key, text }) => [key, text]);
  expect(Object.fromEntries(texts)).toEqual(expected);
});

test('collecting texts fails if a key could belong to two of them', () => {
  const source = `const row = { key: 'a', label: 'One', text: 'Two' };`;
  // `key` names no property, and both `label` and `text` hold a string, so neither can be chosen.
  // The file and line come from the object's position.
  expect(() => collectTexts(source, 'file.tsx')).toThrow('file.tsx:1: "a" could be the key of label or text');
});
