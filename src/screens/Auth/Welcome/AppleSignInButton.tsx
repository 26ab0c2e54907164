import type { StyleProp, ViewStyle } from 'react-native';
import { useAppDispatch } from '@/core/store';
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

  return <AppleButton onPress={signIn} style={style} />;
}
