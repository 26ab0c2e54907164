/*
 * Checks which URLs `openUrl` passes on to the system, with `Linking` replaced so that nothing
 * really opens.
 */
import { Linking } from 'react-native';
import { openUrl } from './links';

// The scheme must match in full from the first character, so a leading space or `nuvrax:` is
// refused, while upper case is accepted.
test.each([
  ['https://example.com/a?b=c', true],
  ['HTTP://example.com', true],
  ['nuvra://csgo/2020/spinner', true],
  ['mailto:help@example.com', true],
  ['otpauth://totp/Nuvra:ann?secret=ABC', true],
  ['javascript:alert(1)', false],
  ['file:///data/data/com.nuvra.mobile/shared_prefs', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['tel:+1900', false],
  [' https://example.com', false],
  ['nuvrax://a', false],
  ['', false],
])('"%s" may be opened: %s', async (url, isOpened) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  // Spying again can return the same mock, with the calls of earlier cases.
  open.mockClear();
  await openUrl(url).catch(() => undefined);
  expect(open.mock.calls).toEqual(isOpened ? [[url]] : []);
});

test('"app-settings:" opens the app’s page in the phone’s settings', async () => {
  const open = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  await openUrl('app-settings:');
  expect(open).toHaveBeenCalled();
});
