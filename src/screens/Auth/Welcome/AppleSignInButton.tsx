/*
 * Renders Apple's button and carries a press through the whole sign-in: Apple's dialog, the
 * `appleLogin` request, then either the sign-up form or the app.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { LoginResponse } from '@/data/records';
import { AppleButton } from '@/platform/AppleButton';
import { signInWithApple } from '@/platform/appleSignIn';
import { logInfo } from '@/platform/log';
import { openSignup } from '@/routes/auth';
import { enterApp } from '../finishSignIn';
import { appleLogin } from './slice';
import { withCategory } from './withCategory';

interface Props {
  componentId: string;
  style?: StyleProp<ViewStyle>;
}

export function AppleSignInButton({ componentId, style }: Props) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => state.screens.auth.Welcome.appleLoading);

  // Runs after `finishSignIn` has saved the session. Its `isNew` is also true for a user who left
  // the sign-up form earlier, so they get the form again instead of entering the app.
  const continueSignIn = ({ user, isNew }: LoginResponse) => {
    if (isNew) dispatch(withCategory(componentId, (id) => openSignup(id, { isAppleSignup: true, user })));
    else enterApp({ user });
  };

  const signIn = async () => {
    try {
      const { authorizationCode, ...person } = await signInWithApple();
      dispatch(appleLogin({ ...person, authCode: authorizationCode, onSuccess: continueSignIn }));
    } catch (error) {
      // Show no error: usually, the user has canceled, and Apple's dialog shows most other errors itself.
      logInfo('Not signed in with Apple', error);
    }
  };

  // Busy only dims the button; `appleLogin` itself ignores a call while another is loading.
  return <AppleButton onPress={signIn} style={[style, isLoading && styles.busy]} />;
}

// iOS renders the button itself, so it can't show a spinner.
const styles = StyleSheet.create({ busy: { opacity: 0.5 } });
