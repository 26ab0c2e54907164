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
  /** The screen whose stack a new user's registration goes on in. */
  componentId: string;
  style?: StyleProp<ViewStyle>;
}

export function AppleSignInButton({ componentId, style }: Props) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => state.screens.auth.Welcome.appleLoading);

  const goOn = ({ user, isNew }: LoginResponse) => {
    if (isNew) dispatch(withCategory(componentId, (id) => openSignup(id, { isAppleSignup: true, user })));
    else enterApp({ user });
  };

  const signIn = async () => {
    try {
      const { authorizationCode, ...person } = await signInWithApple();
      dispatch(appleLogin({ ...person, authCode: authorizationCode, onSuccess: goOn }));
    } catch (error) {
      // Mostly the user's own wish, and Apple's dialog has said the rest.
      logInfo('Not signed in with Apple', error);
    }
  };

  return <AppleButton onPress={signIn} style={[style, isLoading && styles.busy]} />;
}

// Apple draws the button, so it has no spinner.
const styles = StyleSheet.create({ busy: { opacity: 0.5 } });
