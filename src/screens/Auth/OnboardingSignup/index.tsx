/*
 * Shows the captcha until the store holds a captcha token, and the form from then on.
 */
import { useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { CaptchaScreen } from './CaptchaScreen';
import { SignupForm } from './SignupForm';
import { useSignup } from './useSignup';

export default function OnboardingSignup(props: ShownScreenProps<'nuvra.auth.onboarding.onboardingSignup'>) {
  // Called above the choice, so the hook's state outlives a switch between the two.
  const signup = useSignup(props);
  const isHuman = useAppSelector(({ auth }) => Boolean(auth.recaptchaKey));
  return isHuman ? <SignupForm {...signup} /> : <CaptchaScreen cancel={signup.handleGoBack} />;
}
