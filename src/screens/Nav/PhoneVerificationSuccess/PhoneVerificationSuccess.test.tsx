/*
 * Opens the screen as a modal and checks that its button takes away the one “back” step that
 * opening it added.
 */
import { backNavigation } from '@/navigation/backNavigation';
import { screen } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openApp, press } from '@/testing/openApp';

test('CONTINUE closes the screen', async () => {
  await openApp(() => openModal(screen('nuvra.nav.screens.PhoneVerificationSuccess')));
  expect(backNavigation.countSteps()).toBe(1);
  await press('CONTINUE');
  expect(backNavigation.countSteps()).toBe(0);
});
