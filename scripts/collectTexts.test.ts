import { collectTexts } from './collectTexts';

test.each([
  ['a call', `t('button_ok', 'OK')`, { button_ok: 'OK' }],
  ['an element', `<TranslatedText translationKey="a">Hi there</TranslatedText>`, { a: 'Hi there' }],
  [
    'a text over several lines, as React joins it',
    `<TranslatedText translationKey="a">\n  One{' '}\n  two\n  three\n</TranslatedText>`,
    { a: 'One two three' },
  ],
  ['a label', `<AuthButton translationKey="a" label="Sign in" />`, { a: 'Sign in' }],
  [
    'a named pair',
    `<Empty title="T" titleTranslationKey="a" message="M" messageTranslationKey="b" />`,
    { a: 'T', b: 'M' },
  ],
  ['a text beside a named pair', `({ titleKey: 'a', title: 'T', key: 'b', text: 'M' })`, { a: 'T', b: 'M' }],
  ['another named pair', `<MenuEntry textKey="a" text="Alerts" />`, { a: 'Alerts' }],
  [
    'both sides of a choice',
    `<TranslatedText translationKey={isNew ? 'a' : 'b'}>{isNew ? 'New' : 'Old'}</TranslatedText>`,
    { a: 'New', b: 'Old' },
  ],
  [
    'a table of texts',
    `const rows = [{ translationKey: 'a', text: 'One' }, { key: 'b', text: 'Two' }]`,
    { a: 'One', b: 'Two' },
  ],
  [
    'the buttons of a question',
    `[{ label: 'CANCEL', handlePress }, { label: 'OK', translationKey: 'button_ok', handlePress }]`,
    { cancel: 'CANCEL', button_ok: 'OK' },
  ],
  [
    'nothing that only the running app knows',
    't(key, text); t(`label_` + key, `Pick`); <A translationKey={key}>{text}</A>',
    {},
  ],
])('finds %s', (_, source, expected) => {
  const texts = collectTexts(source, 'file.tsx').map(({ key, text }) => [key, text]);
  expect(Object.fromEntries(texts)).toEqual(expected);
});

test('refuses a key that could stand for two texts', () => {
  const source = `const row = { key: 'a', label: 'One', text: 'Two' };`;
  expect(() => collectTexts(source, 'file.tsx')).toThrow('file.tsx:1: "a" could stand for label or text');
});
