import { logError } from './log';

test('secrets are never logged', () => {
  const write = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  logError('Failed', {
    url: 'auth/login',
    body: { email: 'a@b.c', password: 'hunter2' },
    list: [{ jwt: 'abc' }],
  });
  logError('GET /page?jwt=eyJhbGciOi.eyJzdWIi.c2ln&b=1');
  const written = JSON.stringify(write.mock.calls);
  expect(written).not.toMatch(/hunter2|abc|eyJ/);
  expect(written).toMatch(/auth\/login.*a@b\.c.*b=1/);
});
