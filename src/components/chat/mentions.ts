interface Named {
  username: string;
}

const NAME_END = /^(?:$|[\s.,:;!?)'"…])/;

/**
 * Finds the last "@username" in a message. Usernames can contain spaces, so the text alone doesn't tell where the name
 * ends: search for users by `firstWord`, and pass those that were found to `userOf`.
 */
export function findMention(text: string) {
  const start = [...text.matchAll(/(?<!\S)@(?=\S)/g)].at(-1)?.index;
  if (start === undefined) return undefined;
  const afterAt = text.slice(start + 1);
  const isExact = ({ username }: Named) => afterAt.startsWith(username);
  const isMentioned = ({ username }: Named) =>
    afterAt.slice(0, username.length).toLowerCase() === username.toLowerCase() &&
    NAME_END.test(afterAt.slice(username.length));
  return {
    firstWord: afterAt.split(/\s/, 1)[0]?.replace(/[.,:;!?)'"…]+$/, '') ?? '',

    /**
     * Returns the mentioned user. If several usernames match, the longest wins ("mina lee" over "mina"), and then the
     * one with the same capitalization.
     */
    userOf: <User extends Named>(users: readonly User[]): User | undefined =>
      users
        .filter(isMentioned)
        .sort(
          (one, other) =>
            other.username.length - one.username.length || Number(isExact(other)) - Number(isExact(one)),
        )[0],

    /** Returns the notification's text: the message without this user's name and without words that start with "@". */
    textFor: ({ username }: Named): string =>
      `${text.slice(0, start)} ${afterAt.slice(username.length).replace(/^[.,:;!?)'"…]+/, '')}`
        .split(/\s+/)
        .filter((word) => word !== '' && !/^@\S/.test(word))
        .map((word) => ` ${word}`)
        .join(''),
  };
}
