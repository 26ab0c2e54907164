import rudeWords from 'leo-profanity/dictionary/default.json';

/** Harmless words hold these by chance: "analyst", "manuscript", "butterfly", "Montenegro", "trimming" … */
const OFTEN_HARMLESS =
  /^(anal|anus|butt|cocks?|coons?|humping|negro|paki|poof|rape|raping|rapist|rimming|scat|semen|smut|spic|twink|wank)$/;

/** So do they the shortest, as in "pass". */
const mayHide = (rude: string) => rude.length > 3 && !OFTEN_HARMLESS.test(rude);

/** One or several: "rapist", "rapists", "asses". */
const isWhole = (word: string, rude: string) =>
  word === rude || word === `${rude}s` || (word === `${rude}es` && /[osx]$/.test(rude));

/** The library compares whole words only, but rude words hide inside longer ones. */
function isRude(word: string): boolean {
  const lowerCase = word.toLowerCase();
  return rudeWords.some((rude) => isWhole(lowerCase, rude) || (word.includes(rude) && mayHide(rude)));
}

/** Masks each word that is, or contains, a rude one: one asterisk for every letter. */
export const maskProfanity = (text: string): string =>
  // Letters with accents belong to their words, as in the Portuguese "assíduo".
  text.replace(/[\wÀ-ɏ]+/g, (word) => (isRude(word) ? '*'.repeat(word.length) : word));

/**
 * The same for a field while somebody types. The last word is left alone: it may still become another, as "ass" becomes
 * "assume", and the keyboard may still be composing it. What is changed further up waits until the text goes on at its
 * end, as the caret would jump there. So the whole text must be cleaned once more when it is sent.
 */
export function cleanTypedWords(text: string, before: string): string {
  if (!text.startsWith(before) && text.at(-1) === before.at(-1)) return text;
  const lastWord = text.split(/[^\wÀ-ɏ]/).at(-1) ?? '';
  return maskProfanity(text.slice(0, text.length - lastWord.length)) + lastWord;
}
