import { cleanWords } from './words';

test.each([
  ['Nice cards, deal!', 'Nice cards, deal!'],
  ['what a shit, offer', 'what a ****, offer'],
  ['bullshit99 offer', '********** offer'],
  ['SHIT', '****'],
  ['I pass: First Class', 'I pass: First Class'],
  ['a butterfly, by an analyst', 'a butterfly, by an analyst'],
  ['scraping by in Montenegro', 'scraping by in Montenegro'],
  ['Kiss my Ass', 'Kiss my ***'],
  ['BULLSHITTY', 'BULLSHITTY'],
])('"%s" becomes "%s"', (text, clean) => {
  expect(cleanWords(text)).toBe(clean);
});
