import { hasArrived, isSameAuthor, newestFirst, shownMessage } from './messages';

const NOW = 1_700_000_000_000;

/** "1 a -9" is the message "a" of user 1, from nine seconds ago. */
test.each([
  ['shows a message that was sent twice only once', '1 a -59, 2 b -49, 1 a -39', '1 a -59, 2 b -49'],
  [
    'shows messages of different users that have the same id',
    '1 a -59, 1 b -49, 2 a -39',
    '1 a -59, 1 b -49, 2 a -39',
  ],
  [
    'corrects the times of a phone whose clock is fast, and keeps the order',
    '1 a 3600, 2 b -49, 1 c 3600, 2 d -29',
    '1 a -49, 2 b -49, 1 c -29, 2 d -29',
  ],
  [
    'keeps the order if a phone’s clock is slow',
    '2 a -59, 1 b -3600, 2 c -39, 1 d -3580',
    '2 a -59, 1 b -3600, 2 c -39, 1 d -3580',
  ],
  ['replaces invalid times', '1 a 1e300, 2 b -49, 2 c -1e300, 1 d soon', '1 a -49, 2 b -49, 2 c 0, 1 d 0'],
  [
    'sorts messages that a user has sent at almost the same time',
    '1 a -59, 1 d -1, 1 b -3, 1 c -2',
    '1 a -59, 1 b -3, 1 c -2, 1 d -1',
  ],
])('a chat %s', (_, received, shown) => {
  const messages = received.split(', ').map((message) => {
    const [id = '', _id, seconds] = message.split(' ');
    const createdAt = String(NOW + Number(seconds) * 1000);
    return shownMessage({ _id, text: '', createdAt, user: { id, username: '', avatar: '' } });
  });
  const listed = newestFirst(messages, NOW).reverse();
  const result = listed.map(({ user, _id, createdAt }) => `${user._id} ${_id} ${(createdAt - NOW) / 1000}`);
  expect(result.join(', ')).toBe(shown);
});

test('authors are the same if their ids are, as numbers or strings, but unknown authors never are', () => {
  const by = (user?: { id: string | number; username: string; avatar: string }) =>
    shownMessage({ text: '', createdAt: 1, user });
  const ann = { username: 'ann', avatar: '' };
  expect(isSameAuthor(by({ id: '7', ...ann }), by({ id: 7, ...ann }))).toBe(true);
  expect(by({ id: '7', ...ann }).user._id).toBe(7);
  expect(isSameAuthor(by(), by())).toBe(false);
});

test('a sent message is recognized even if the room stores only its time', () => {
  const room = [shownMessage({ text: 'hi', createdAt: '1000' })];
  expect(hasArrived(room, { _id: 'a', createdAt: 1000 })).toBe(true);
  expect(hasArrived(room, { _id: 'b', createdAt: 1001 })).toBe(false);
});

test.each([
  [5, '5'],
  [undefined, ''],
])('the text of a message is always a string, even if the service sends %s', (text, shown) => {
  const message = { text, createdAt: 1 } as unknown as Parameters<typeof shownMessage>[0];
  expect(shownMessage(message).text).toBe(shown);
});
