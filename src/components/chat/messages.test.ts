import { isArrived, isSameAuthor, newestFirst, shownMessage } from './messages';

test('messages come newest first, each once, whatever form their time has', () => {
  const user = { id: 1, username: 'ann', avatar: '', group: 0 };
  const shown = [
    { _id: '', text: 'old', createdAt: '1000', user },
    { _id: 'a', text: 'new', createdAt: 3000, user },
    { _id: 'a', text: 'new', createdAt: '3001', user },
  ].map(shownMessage);
  expect(newestFirst(shown).map(({ _id, text }) => [_id, text])).toEqual([
    ['a', 'new'],
    ['1000', 'old'],
  ]);
});

test('an author is the same whether the room keeps the id as a number or a text; nobody is no author', () => {
  const by = (user?: { id: string | number; username: string; avatar: string }) =>
    shownMessage({ text: '', createdAt: 1, user });
  const ann = { username: 'ann', avatar: '' };
  expect(isSameAuthor(by({ id: '7', ...ann }), by({ id: 7, ...ann }))).toBe(true);
  expect(by({ id: '7', ...ann }).user._id).toBe(7);
  expect(isSameAuthor(by(), by())).toBe(false);
});

test('a message has arrived even in a room that keeps only its time', () => {
  const room = [shownMessage({ text: 'hi', createdAt: '1000' })];
  expect(isArrived(room, { _id: 'a', createdAt: 1000 })).toBe(true);
  expect(isArrived(room, { _id: 'b', createdAt: 1001 })).toBe(false);
});
