interface Named {
  username: string;
}

/** A name ends with the text, before a space, or where the sentence goes on. */
const NAME_END = /^(?:$|[\s.,:;!?)'"…])/;

/** Whom a message calls with an "@" that begins a word; of several the last. Names may have spaces in them. */
export function callIn(text: string) {
  const start = [...text.matchAll(/(?<!\S)@(?=\S)/g)].at(-1)?.index;
  if (start === undefined) return undefined;
  const said = text.slice(start + 1);
  const isExact = ({ username }: Named) => said.startsWith(username);
  const isCalled = ({ username }: Named) =>
    said.slice(0, username.length).toLowerCase() === username.toLowerCase() &&
    NAME_END.test(said.slice(username.length));
  return {
    /** To search for. */
    firstWord: said.split(/\s/, 1)[0]?.replace(/[.,:;!?)'"…]+$/, '') ?? '',

    /** Of several that fit, "mina lee" rather than "mina", and for "@Mina" rather "Mina" than "mina". */
    calledOf: <User extends Named>(users: readonly User[]): User | undefined =>
      users
        .filter(isCalled)
        .sort(
          (one, other) =>
            other.username.length - one.username.length || Number(isExact(other)) - Number(isExact(one)),
        )[0],

    /** What is said beside the names. */
    messageTo: ({ username }: Named): string =>
      `${text.slice(0, start)} ${said.slice(username.length).replace(/^[.,:;!?)'"…]+/, '')}`
        .split(/\s+/)
        .filter((word) => word !== '' && !/^@\S/.test(word))
        .map((word) => ` ${word}`)
        .join(''),
  };
}
