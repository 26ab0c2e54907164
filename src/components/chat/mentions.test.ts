import { findMention } from './mentions';

const users = ['riva', 'rival', 'mina', 'mina lee', 'Jürgen', 'عمر_٧٧', 'mr.x.', 'RIVA'].map((username) => ({
  username,
}));

const isFound = (username: string, text: string) => username.toLowerCase().includes(text.toLowerCase());

test.each([
  ['@rival do you trade?', 'rival', ' do you trade?'],
  ['Hello @mina, and @rival!', 'rival', ' Hello and'],
  ['@Rival, hello', 'rival', ' hello'],
  ['@riva or @RIVA?', 'RIVA', ' or'],
  ['@RIVA or @riva?', 'riva', ' or'],
  ['@mina lee: deal', 'mina lee', ' deal'],
  ['@mina leeds is far', 'mina', ' leeds is far'],
  ['Well, @Jürgen?', 'Jürgen', ' Well,'],
  ['@عمر_٧٧ مرحبا', 'عمر_٧٧', ' مرحبا'],
  ['@mr.x. yes', 'mr.x.', ' yes'],
  ['@rivals are everywhere', undefined, undefined],
  ['write to me@rival', undefined, undefined],
  ['one card @ 5 dollars', undefined, undefined],
])('"%s" mentions %s', (text, username, message) => {
  const mention = findMention(text);
  const user = mention?.userOf(users.filter(({ username }) => isFound(username, mention.firstWord)));
  expect(user?.username).toBe(username);
  expect(user && mention?.textFor(user)).toBe(message);
});
