import rudeWords from 'leo-profanity/dictionary/default.json';

/** Harmless words hold these by chance: "analyst", "butterfly", "cockpit", "Pakistan", "grape" … */
const OFTEN_HARMLESS = ['anal', 'butt', 'cock', 'paki', 'rape', 'rapist', 'scat', 'semen', 'spic'];

/** So do they the shortest, as in "pass". */
const mayHide = (rude: string) => rude.length > 3 && !OFTEN_HARMLESS.includes(rude);

/** The library compares whole words only, but rude words hide inside longer ones. */
function isRude(word: string): boolean {
  const lowerCase = word.toLowerCase();
  return rudeWords.some((rude) => lowerCase === rude || (mayHide(rude) && word.includes(rude)));
}

/** Masks each word that is, or contains, a rude one: one asterisk for every letter. */
export function cleanWords(text: string): string {
  return text.replace(/\w+/g, (word) => (isRude(word) ? '*'.repeat(word.length) : word));
}
