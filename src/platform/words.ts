import rudeWords from 'leo-profanity/dictionary/default.json';

/** The library compares whole words only, but rude words hide inside longer ones. */
function isRude(word: string): boolean {
  const lowerCase = word.toLowerCase();
  return rudeWords.some((rude) => word.includes(rude) || lowerCase === rude);
}

/** Masks each word that is, or contains, a rude one: one asterisk for every letter. */
export function cleanWords(text: string): string {
  return text.replace(/\w+/g, (word) => (isRude(word) ? '*'.repeat(word.length) : word));
}
