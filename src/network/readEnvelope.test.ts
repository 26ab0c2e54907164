import { IntermediaryResponse } from './ApiError';
import { readEnvelope } from './readEnvelope';

const read = (text: string) => readEnvelope(new Response(text));

test('what is null is missing, in records and lists, however deep; what else is empty stays', async () => {
  const { data } = await read(`{ "success": true, "data": {
    "cards": [{ "id": 1, "team": null, "player": { "role": null, "images": [] } }, null, 0],
    "name": "", "count": 0, "isNew": false, "word": "null", "lists": [[{ "price": null }]]
  } }`);
  expect(data).toEqual({
    cards: [{ id: 1, player: { images: [] } }, 0],
    name: '',
    count: 0,
    isNew: false,
    word: 'null',
    lists: [[{}]],
  });
});

test.each(['', '<html>Bad gateway</html>', 'null', '7', '[]', '{ "error": "Forbidden" }'])(
  '%j is no answer',
  async (text) => {
    await expect(read(text)).rejects.toThrow(IntermediaryResponse);
  },
);

test.each([
  [200, 'Lost'],
  [504, IntermediaryResponse],
])('an answer of status %i that breaks off', async (status, failure) => {
  const body = new ReadableStream({ start: (stream) => stream.error(new Error('Lost')) });
  await expect(readEnvelope(new Response(body, { status }))).rejects.toThrow(failure);
});
