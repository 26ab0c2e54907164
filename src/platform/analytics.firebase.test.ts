/*
 * Sends events through the Firebase variant of `analytics` with a mocked library, which throws for
 * one name, to check that `send` logs the error instead of passing it on.
 */
import { logEvent } from '@react-native-firebase/analytics';
import { analytics } from './analytics.firebase';

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => 'Firebase',
  logEvent: jest.fn((_, name: string) => {
    // Stands for any name that Firebase rejects; other names pass silently.
    if (name === 'Refused') throw new Error('Invalid name');
  }),
}));

test('an event that Firebase rejects is only logged', () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  analytics.send('Pack_Opened', { eventData: '42' });
  expect(logEvent).toHaveBeenCalledWith('Firebase', 'Pack_Opened', { eventData: '42' });
  expect(log).not.toHaveBeenCalled();
  analytics.send('Refused');
  expect(log).toHaveBeenCalledTimes(1);
});
