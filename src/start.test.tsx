import { AppRegistry } from 'react-native';
import { start } from './start';

jest.mock('@/platform/push');

test('the root component is registered as soon as the app’s code has run', () => {
  start();
  expect(AppRegistry.getAppKeys()).toContain('main');
});
