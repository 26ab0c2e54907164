/*
 * Holds the fields of the sign-up form, checks them and picks one of three ways onward. Typing
 * updates local state, clears that field's error in the slice and, once the text is valid, asks
 * the server through `throttle`. `handleSignup` validates first and then branches. Both provider
 * paths save with `updateUserInfo` and move on in `onSuccess`, while the email path saves nothing
 * here and hands the fields to the password screen.
 */
import { useState } from 'react';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openOnboardingPassword, openTutorial } from '@/routes/auth';
import { emailProblem, isBlank, isValidEmail, isValidUsername } from '../kit/validation';
import { checkEmail, checkUsername, clearErrorOf, setError, showFieldError, updateUserInfo } from './slice';
import { throttle } from './throttle';

const CHECK_INTERVAL = 1000;

const usernameProblem = (username: string) => {
  if (isBlank(username)) return 'Username cannot be blank.';
  // Both limits are allowed: lengths 5 and 16 pass, 4 and 17 don't. Spaces count, because the text
  // isn't trimmed.
  if (username.length < 5 || username.length > 16) return 'Username must be 5 - 16 characters.';
  return undefined;
};

export function useSignup({
  componentId,
  isOauthSignup = false,
  isAppleSignup = false,
  user,
  homeId,
}: ShownScreenProps<'nuvra.auth.onboarding.onboardingSignup'>) {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const slice = useAppSelector(({ screens }) => screens.auth.OnboardingSignup);

  /** The user signed up through a provider, so the account exists and only has to be completed. */
  const isSignedUp = isOauthSignup || isAppleSignup;
  const [email, setEmail] = useState(user?.email ?? '');
  // `||` also skips an empty username, which `??` would keep. The props only give the first value;
  // later changes to `user` don't reach the field.
  const [username, setUsername] = useState(user?.twitch?.username || user?.username || '');
  const [referral, setReferral] = useState('');
  // Kept in state so that all renders share the same two throttled functions. New ones on each
  // render would have no pause running, and every keystroke would send a request. For example,
  // valid texts at 0, 300 and 600 ms cause one check at 0 ms and one at 1000 ms, with the third
  // text.
  const [check] = useState(() => ({
    email: throttle((text: string) => dispatch(checkEmail(text)), CHECK_INTERVAL),
    username: throttle((text: string) => dispatch(checkUsername(text)), CHECK_INTERVAL),
  }));

  const changeEmail = (text: string) => {
    setEmail(text);
    dispatch(clearErrorOf('email'));
    if (isValidEmail(text)) check.email(text);
  };

  const changeUsername = (text: string) => {
    setUsername(text);
    dispatch(clearErrorOf('username'));
    if (isValidUsername(text)) check.username(text);
  };

  const changeReferral = (text: string) => {
    setReferral(text);
    dispatch(clearErrorOf('referral'));
  };

  const completeOAuthSignup = () => {
    const onSuccess = () => {
      sendEvent('Onboarding Twitch Signup', '');
      openOnboardingPassword(componentId, { username, isOauthSignup });
    };
    dispatch(updateUserInfo({ username, referral, onSuccess }));
  };

  const completeAppleSignup = () => {
    sendEvent('Onboarding Apple Signup', '');
    const onSuccess = () => {
      sendEvent('Onboarding Password', '');
      openTutorial(componentId, categoryId, { username, emailVerified: true });
    };
    dispatch(updateUserInfo({ username, referral, onSuccess }));
  };

  const continueWithEmail = () => {
    // The flags come from the slice, not from the validation in `handleSignup`. While either is
    // falsy, a press does nothing and sets no error here.
    if (!slice.emailAvailable || !slice.usernameAvailable) return;
    sendEvent('Onboarding Email Signup', '');
    openOnboardingPassword(componentId, { email, username, referral, homeId });
  };

  const handleSignup = () => {
    // Users who signed up through a provider can't change their email address here, and may have none.
    const emailError = isSignedUp ? undefined : emailProblem(email);
    // Both fields are checked, but only one problem is shown, the email's first.
    const usernameError = usernameProblem(username);
    if (emailError) dispatch(showFieldError('email', emailError));
    else if (usernameError) dispatch(showFieldError('username', usernameError));
    else if (isOauthSignup) completeOAuthSignup();
    else if (isAppleSignup) completeAppleSignup();
    else continueWithEmail();
  };

  return {
    ...slice,
    email,
    username,
    referral,
    changeEmail,
    changeUsername,
    changeReferral,
    handleSignup,
    handleGoBack: () => pop(componentId),
    clearError: () => dispatch(setError()),
    isSignedUp,
    twitch: isOauthSignup ? user?.twitch : undefined,
  };
}

export type Signup = ReturnType<typeof useSignup>;
