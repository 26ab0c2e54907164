import { cleanTypedWords, maskProfanity } from './profanity';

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
  ['Spics and RAPISTS', '***** and *******'],
  ['asses, negroes', '*****, *******'],
  ['cumes analyses', 'cumes analyses'],
  ['um fã assíduo', 'um fã assíduo'],
])('"%s" becomes "%s"', (text, clean) => {
  expect(maskProfanity(text)).toBe(clean);
});

test.each([
  ['you ass', 'you ass!', 'you ***!'],
  ['', 'you ass, shit', 'you ***, shit'],
  // Typed in the middle of the text, where a change would move the cursor.
  ['you did', 'you ass did', 'you ass did'],
  ['you ass did', 'you ass did ', 'you *** did '],
])('if a field with "%s" changes to "%s", it shows "%s"', (before, text, shown) => {
  expect(cleanTypedWords(text, before)).toBe(shown);
});
