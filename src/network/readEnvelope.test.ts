import { IntermediaryResponse } from './ApiError';
import { readEnvelope } from './readEnvelope';

const read = (text: string) => readEnvelope(new Response(text));

test('null values are removed from objects and lists at any depth, and other empty values stay', async () => {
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
  'the body %j isn’t a response from the service',
  async (text) => {
    await expect(read(text)).rejects.toThrow(IntermediaryResponse);
  },
);

test.each([
  [200, 'Lost'],
  [504, IntermediaryResponse],
])('a response with status %i that breaks off is reported as the right error', async (status, failure) => {
  const body = new ReadableStream({ start: (stream) => stream.error(new Error('Lost')) });
  await expect(readEnvelope(new Response(body, { status }))).rejects.toThrow(failure);
});
