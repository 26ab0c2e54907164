/*
 * Checks that the simulated Apple account outlives `storage.clear()`, because its code is kept in
 * `deviceStorage` instead.
 */
import { signInWithApple } from './appleSignIn.web';
import { storage } from './storage';

test('a browser signs in the same person again, also after signing out', async () => {
  const { authorizationCode } = await signInWithApple();
  expect(authorizationCode).toMatch(/./);
  await storage.clear();
  expect((await signInWithApple()).authorizationCode).toBe(authorizationCode);
});
