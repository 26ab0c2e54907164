import { AppRegistry } from 'react-native';
import { start } from './start';

jest.mock('@/platform/push');

test('the root can be drawn as soon as the entry has run', () => {
  start();
  expect(AppRegistry.getAppKeys()).toContain('main');
});
