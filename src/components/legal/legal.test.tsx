/*
 * Opens the legal texts in the running app and checks how they close, then checks that the sign-in
 * and password steps link to the website. The first group goes through the app's own route
 * functions and looks for the title as a heading, so it depends on the "#" line of the overlay
 * texts. The second group replaces `Linking.openURL` and compares its calls.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { SITE_URL } from '@/platform/config';
import { openLogin, openOnboardingPassword, openPrivacyPolicy, openTermsAndConditions } from '@/routes/auth';
import { goBack, openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

// The second row opens the policy without a label and so covers the default "I AGREE".
test.each([
  ['Privacy Policy', 'GOT IT', () => openPrivacyPolicy('GOT IT')],
  ['Privacy Policy', 'I AGREE', openPrivacyPolicy],
  ['Terms and Conditions', 'I AGREE', openTermsAndConditions],
])('the %s can be closed with "%s", its arrow and the phone’s back button', async (title, label, open) => {
  // The app is opened once per row, and the overlay three times, once for each way to close it. A
  // way that left the overlay open would fail before the next round starts.
  await openSignedOut();
  for (const close of [() => press(label), () => press('Back'), goBack]) {
    await settle(() => open());
    expect(screen.getByRole('heading', { name: title })).toBeTruthy();
    skipCooldown();
    await close();
    expect(screen.queryByRole('heading', { name: title })).toBeNull();
  }
});

/**
 * Has the same parameter as `openLogin`, so both fit the last column of the table below.
 */
const openPasswordStep = (id: string) => openOnboardingPassword(id, { username: 'robin' });

// The first column only fills the test's name, hence the ignored first parameter.
test.each([
  ['the sign-in', 'Privacy Policy', '/privacy-policy', openLogin],
  ['the password step', 'Privacy Policy', '/privacy-policy', openPasswordStep],
  ['the password step', 'Terms and Conditions', '/terms-and-conditions', openPasswordStep],
])('%s links to the %s on the website', async (_, link, path, open) => {
  // `spyOn` returns the existing spy if the method is already spied on, so `mockClear` drops calls
  // from earlier rows. The comparison below expects exactly one call.
  const openUrl = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue();
  await openSignedOut(() => open(shownScreen().key));
  fireEvent.press(screen.getByText(link));
  expect(openUrl.mock.calls).toEqual([[SITE_URL + path]]);
});
