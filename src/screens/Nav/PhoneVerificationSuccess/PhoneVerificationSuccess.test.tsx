import { wayBack } from '@/navigation/back';
import { screen } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openApp, press } from '@/testing/openApp';

test('whoever has confirmed a phone number goes on with the app', async () => {
  await openApp(() => openModal(screen('nuvra.nav.screens.PhoneVerificationSuccess')));
  expect(wayBack.countSteps()).toBe(1);
  await press('CONTINUE');
  expect(wayBack.countSteps()).toBe(0);
});
