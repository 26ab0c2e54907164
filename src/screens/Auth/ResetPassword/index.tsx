/*
 * Takes the emailed code and a new password, sends them with the address from the props, and
 * returns to the sign-in screen after a success message. The fields are local state; `loading`,
 * `error` and `success` come from the store. `reset` validates and dispatches, the thunk sets
 * `success`, and `useOnTrue` reacts to it by showing `ResetDone` and starting the timer.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CodeInput } from '@/components/ui/CodeInput';
import { riseIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal, popTo } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { hideKeyboard } from '@/platform/keyboard';
import { space } from '@/theme/scale';
import type { TextInputHandle } from '@/theme/TextInput';
import { t } from '@/translations/t';
import { AuthPage } from '../kit/AuthPage';
import { PasswordRule } from '../kit/PasswordRule';
import { useOnTrue } from '../kit/useOnTrue';
import { checkPassword, checkPasswordConfirm, isBlank, newPasswordProblem } from '../kit/validation';
import { ResetDone } from './ResetDone';
import { resetPassword, resetPasswordSlice } from './slice';

const { setError, clearError, setSuccess } = resetPasswordSlice;

/**
 * How long the success message stays before the app leaves the screen, in milliseconds.
 */
const SUCCESS_DURATION = 5000;

export default function ResetPassword({
  componentId,
  loginComponentId,
  email,
}: ShownScreenProps<'nuvra.packs.screens.ResetPassword'>) {
  const dispatch = useAppDispatch();
  const { loading, error, success } = useAppSelector((state) => state.screens.auth.ResetPassword);
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [password2, setPassword2] = useState('');
  // Separate from `success`, which `send` and the effect below set back to false. This one stays
  // true, so the message remains until the screen closes.
  const [isDone, setIsDone] = useState(false);
  // Submitting the code focuses this field, which names `secondField` as its `next`. Submitting
  // that one calls `reset`, so the whole form can be completed from the keyboard.
  const firstField = useRef<TextInputHandle>(null);
  const secondField = useRef<TextInputHandle>(null);

  useOnTrue(success, () => {
    setIsDone(true);
    // After the success message, return to the sign-in screen, even if the user has already closed this one.
    setTimeout(() => {
      // Closing the modal alone would leave the user on the request step below it, so `popTo` then
      // goes on to the sign-in screen.
      void dismissModal(componentId);
      popTo(loginComponentId);
    }, SUCCESS_DURATION);
  });
  // The store outlives the screen, so `success` may still be true from an earlier reset when this
  // one opens.
  useEffect(() => {
    dispatch(setSuccess(false));
  }, [dispatch]);

  const reset = () => {
    // The last field's submit key calls this too, so a request that is still running must be ruled
    // out here.
    if (loading > 0) return;
    const problem = isBlank(code)
      ? 'Verification code cannot be blank.'
      : newPasswordProblem(password, password2);
    // A problem found here appears in the same message as a server error, and nothing is sent.
    // `hideKeyboard` runs only on success, so after a failure the user can go on typing.
    dispatch(problem ? setError(problem) : resetPassword({ email, code, password, password2 }, hideKeyboard));
  };

  return (
    <View style={styles.screen}>
      <View style={[styles.screen, isDone && styles.dimmed]}>
        <AuthPage
          entrance={riseIn(500)}
          onBack={() => void dismissModal(componentId)}
          title="Reset Password"
          text="Please input the verification code we sent to your email."
          textSize={14}
        >
          <ValidationMessage message={error} handleTimeout={() => dispatch(clearError())} />
          <Rise delay={200} style={styles.code}>
            <CodeInput
              accessibilityLabel={t('label_verificationCode', 'Verification code')}
              keyboardType="default"
              onChange={setCode}
              onSubmitEditing={() => firstField.current?.focus()}
            />
          </Rise>
          <Rise delay={400}>
            <TextField
              ref={firstField}
              purpose="newPassword"
              placeholder="New Password"
              value={password}
              onChangeText={setPassword}
              showSuccess={checkPassword(password)}
              next={secondField}
            />
          </Rise>
          <Rise delay={500}>
            <TextField
              ref={secondField}
              purpose="newPassword"
              placeholder="Confirm Password"
              value={password2}
              onChangeText={setPassword2}
              showSuccess={checkPasswordConfirm(password, password2)}
              onSubmitEditing={reset}
            />
            <PasswordRule />
          </Rise>
          <Rise delay={600}>
            <PillButton
              look="primary"
              size="large"
              label="RESET PASSWORD"
              loading={loading > 0}
              onPress={reset}
            />
          </Rise>
        </AuthPage>
      </View>
      {isDone && <ResetDone />}
    </View>
  );
}

/**
 * Opacity applies to a view with all its children, so `ResetDone` is a sibling of the dimmed form,
 * not a child.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Dim the form, or its texts would show through the success message.
  dimmed: { opacity: 0.2 },
  code: { marginVertical: space.s },
});
