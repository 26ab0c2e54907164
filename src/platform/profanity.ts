import rudeWords from 'leo-profanity/dictionary/default.json';

/** Rude words that are often part of harmless ones: "analyst", "manuscript", "butterfly", "Montenegro", "trimming" … */
const OFTEN_HARMLESS =
  /^(anal|anus|butt|cocks?|coons?|humping|negro|paki|poof|rape|raping|rapist|rimming|scat|semen|smut|spic|twink|wank)$/;

/** Whether a longer word is rude if it contains this one. Very short ones don't count: "pass" is harmless. */
const isRudeInside = (rude: string) => rude.length > 3 && !OFTEN_HARMLESS.test(rude);

/** Whether the word is the rude word itself or its plural, such as "rapists" or "asses". */
const isSameWord = (word: string, rude: string) =>
  word === rude || word === `${rude}s` || (word === `${rude}es` && /[osx]$/.test(rude));

/** Doesn't use the library's own check, which misses rude words inside longer ones. */
function isRude(word: string): boolean {
  const lowerCase = word.toLowerCase();
  return rudeWords.some((rude) => isSameWord(lowerCase, rude) || (word.includes(rude) && isRudeInside(rude)));
}

export const maskProfanity = (text: string): string =>
  // Accented letters are part of a word. Otherwise, the Portuguese "assíduo" would become "***íduo".
  text.replace(/[\wÀ-ɏ]+/g, (word) => (isRude(word) ? '*'.repeat(word.length) : word));

/**
 * Masks rude words in a text field while the user is typing. `before` is the text before the last change.
 *
 * Leaves the last word alone, because "ass" may still become "assume". Changes nothing while the user edits an earlier
 * word, because masking would move the cursor to the end. So call `maskProfanity` when the text is sent.
 */
export function cleanTypedWords(text: string, before: string): string {
  if (!text.startsWith(before) && text.at(-1) === before.at(-1)) return text;
  const lastWord = text.split(/[^\wÀ-ɏ]/).at(-1) ?? '';
  return maskProfanity(text.slice(0, text.length - lastWord.length)) + lastWord;
}
