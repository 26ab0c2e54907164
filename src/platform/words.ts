import rudeWords from 'leo-profanity/dictionary/default.json';

/** Harmless words hold these by chance: "analyst", "manuscript", "butterfly", "Montenegro", "trimming" … */
const OFTEN_HARMLESS =
  /^(anal|anus|butt|cocks?|coons?|humping|negro|paki|poof|rape|raping|rapist|rimming|scat|semen|smut|spic|twink|wank)$/;

/** So do they the shortest, as in "pass". */
const mayHide = (rude: string) => rude.length > 3 && !OFTEN_HARMLESS.test(rude);

/** The library compares whole words only, but rude words hide inside longer ones. */
function isRude(word: string): boolean {
  const lowerCase = word.toLowerCase();
  return rudeWords.some((rude) => lowerCase === rude || (word.includes(rude) && mayHide(rude)));
}

/** Masks each word that is, or contains, a rude one: one asterisk for every letter. */
export function cleanWords(text: string): string {
  return text.replace(/\w+/g, (word) => (isRude(word) ? '*'.repeat(word.length) : word));
}
