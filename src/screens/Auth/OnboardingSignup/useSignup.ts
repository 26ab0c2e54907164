import { useState } from 'react';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openOnboardingPassword, openTutorial } from '@/routes/auth';
import { emailProblem, isBlank, isValidEmail, isValidUsername } from '../kit/rules';
import { checkEmail, checkUsername, refuse, setError, updateUserInfo } from './slice';
import { throttle } from './throttle';

const CHECK_PAUSE = 1000;

const usernameProblem = (username: string) => {
  if (isBlank(username)) return 'Username cannot be blank.';
  if (username.length < 5 || username.length > 16) return 'Username must be 5 - 16 characters.';
  return undefined;
};

/** What the sign-up form holds and does, for new users of every road. */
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

  /** The account is there already and needs the rest only. */
  const isSignedUp = isOauthSignup || isAppleSignup;
  const [email, setEmail] = useState(user?.email ?? '');
  const [username, setUsername] = useState(user?.twitch?.username || user?.username || '');
  const [referral, setReferral] = useState('');
  const [check] = useState(() => ({
    email: throttle((text: string) => dispatch(checkEmail(text)), CHECK_PAUSE),
    username: throttle((text: string) => dispatch(checkUsername(text)), CHECK_PAUSE),
  }));

  const changeEmail = (text: string) => {
    setEmail(text);
    if (isValidEmail(text)) check.email(text);
  };

  const changeUsername = (text: string) => {
    setUsername(text);
    if (isValidUsername(text)) check.username(text);
  };

  const completeByProvider = () => {
    const onSuccess = () => {
      sendEvent('Onboarding Twitch Signup', '');
      openOnboardingPassword(componentId, { username, isOauthSignup });
    };
    dispatch(updateUserInfo({ username, referral, onSuccess }));
  };

  const completeByApple = () => {
    sendEvent('Onboarding Apple Signup', '');
    const onSuccess = () => {
      sendEvent('Onboarding Password', '');
      openTutorial(componentId, categoryId, { username, emailVerified: true });
    };
    dispatch(updateUserInfo({ username, referral, onSuccess }));
  };

  const goOnByEmail = () => {
    if (!slice.emailAvailable || !slice.usernameAvailable) return;
    sendEvent('Onboarding Email Signup', '');
    openOnboardingPassword(componentId, { email, username, referral, homeId });
  };

  const handleSignup = () => {
    // A provider's user can't change theirs, and may have none.
    const wrongEmail = isSignedUp ? undefined : emailProblem(email);
    const wrongUsername = usernameProblem(username);
    if (wrongEmail) dispatch(refuse('email', wrongEmail));
    else if (wrongUsername) dispatch(refuse('username', wrongUsername));
    else if (isOauthSignup) completeByProvider();
    else if (isAppleSignup) completeByApple();
    else goOnByEmail();
  };

  return {
    ...slice,
    email,
    username,
    referral,
    changeEmail,
    changeUsername,
    setReferral,
    handleSignup,
    handleGoBack: () => pop(componentId),
    clearError: () => dispatch(setError()),
    isSignedUp,
    twitch: isOauthSignup ? user?.twitch : undefined,
  };
}

export type Signup = ReturnType<typeof useSignup>;
