import { newestFirst, shownMessage } from './messages';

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
