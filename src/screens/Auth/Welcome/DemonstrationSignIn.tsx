/*
 * Renders a small text button that signs in with fixed credentials.
 */
import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { useAppDispatch } from '@/core/store';
import { Text } from '@/theme/Text';
import { requestLogin } from '../Login/slice';

/** Development's short way into the app, with the local service's own user. */
export function DemonstrationSignIn() {
  const dispatch = useAppDispatch();
  // Uses the Login screen's request, so what follows a success or a refusal is decided there; this
  // button itself shows neither progress nor errors.
  const signIn = () => dispatch(requestLogin({ email: 'demo@nuvra.test', password: 'collector' }));
  return (
    <DebouncedButton onPress={signIn} hitSlop={12} style={styles.button}>
      <Text style={styles.label}>Demonstration user</Text>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' }, label: { fontSize: 11 } });
