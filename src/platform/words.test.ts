import { cleanWords } from './words';

test.each([
  ['Nice cards, deal!', 'Nice cards, deal!'],
  ['what a shit, offer', 'what a ****, offer'],
  ['bullshit99 offer', '********** offer'],
  ['SHIT', '****'],
  ['BULLSHITTY', 'BULLSHITTY'],
])('"%s" becomes "%s"', (text, clean) => {
  expect(cleanWords(text)).toBe(clean);
});
