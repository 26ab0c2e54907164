/*
 * Lets the user change their password, with checks in the form before anything is sent. Input
 * lives in local state, while the error and the loading count live in the slice, where typing or
 * leaving clears the error. A change hands the slice callbacks for success, for a missing answer
 * and for whether the form is still open. New passwords whose change got no answer are remembered,
 * because any of them may have become the current one.
 */
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormScroll } from '@/components/ui/FormScroll';
import { PillButton } from '@/components/ui/PillButton';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { checkPassword, passwordRegex } from '@/screens/Auth/shared';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import type { TextInputHandle } from '@/theme/TextInput';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { changePassword, changePasswordSlice } from './slice';

const { setError, clearError } = changePasswordSlice;

/**
 * Returns the first problem only, so the order decides which message appears. Trimming is just for
 * the blank checks; length and equality use the text as typed. 'abcde1' has 6 characters and is
 * refused, 'abcdef1' has 7 and passes.
 */
function problemOf(oldPassword: string, newPassword: string, confirmation: string): string | undefined {
  if (!oldPassword.trim()) return 'Your old password cannot be blank.';
  if (!newPassword.trim()) return 'Your new password cannot be blank.';
  if (newPassword.length <= 6) return 'Your new password should be more than 6 characters.';
  if (!passwordRegex.test(newPassword)) return 'Your new password should contain at least 1 number.';
  if (newPassword !== confirmation) return 'Your passwords do not match.';
  return undefined;
}

export default function ChangePassword({
  componentId,
}: ShownScreenProps<'nuvra.nav.screens.ChangePassword'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const error = useAppSelector(({ screens }) => screens.nav.ChangePassword.error);
  const isLoading = useAppSelector(({ screens }) => screens.nav.ChangePassword.loading > 0);
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  // Newest first. A ref suffices because nothing on screen depends on it; the list is lost when
  // the form closes.
  const unconfirmedPasswords = useRef<string[]>([]);
  const newField = useRef<TextInputHandle>(null);
  const confirmationField = useRef<TextInputHandle>(null);

  // Read through a function when the answer arrives, since a plain value would be fixed at the
  // time of sending.
  const hasLeft = useRef(false);
  useEffect(() => {
    // Needed if the effect runs again after a cleanup, which would otherwise leave this true on an
    // open form.
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      // The error is in the store and would outlive the form, so it would show up at the next
      // opening.
      dispatch(clearError());
    };
  }, [dispatch]);

  const change = () => {
    // Disabling the button isn't enough, because submitting from the keyboard in the last field
    // also calls this.
    if (isLoading || error) return;
    const problem = problemOf(oldPassword, newPassword, confirmation);
    if (problem) {
      dispatch(setError(problem));
      return;
    }
    dispatch(
      changePassword({
        oldPassword,
        newPassword,
        unconfirmedPasswords: unconfirmedPasswords.current,
        hasLeft: () => hasLeft.current,
        handleSuccess: () => void dismissModal(componentId),
        handleNoResponse: () => {
          // `newPassword` is the one that was sent, even if the user has typed since. After
          // unanswered changes to 'sunset1' and then 'sunset2', the list is ['sunset2',
          // 'sunset1']. A new array is made, so a list already handed over stays as it was.
          unconfirmedPasswords.current = [newPassword, ...unconfirmedPasswords.current];
        },
      }),
    );
  };
  // Wraps a setter so that typing also clears the error, which makes the button usable again.
  const typeInto = (set: (text: string) => void) => (text: string) => {
    set(text);
    dispatch(clearError());
  };

  // The confirmation counts as successful only if it isn't empty, as two empty fields would match
  // as well.
  return (
    <FormScroll contentStyle={[styles.form, { paddingBottom: bottom + space.m }]}>
      <LabeledField
        textKey="label_oldPassword"
        text="Old Password"
        purpose="password"
        value={oldPassword}
        onChangeText={typeInto(setOldPassword)}
        next={newField}
      />
      <LabeledField
        ref={newField}
        textKey="label_newPassword"
        text="New Password"
        purpose="newPassword"
        value={newPassword}
        onChangeText={typeInto(setNewPassword)}
        showSuccess={checkPassword(newPassword)}
        next={confirmationField}
      />
      <View>
        <LabeledField
          ref={confirmationField}
          textKey="label_confirmNewPassword"
          text="Confirm New Password"
          purpose="newPassword"
          value={confirmation}
          onChangeText={typeInto(setConfirmation)}
          showSuccess={newPassword !== '' && newPassword === confirmation}
          onSubmitEditing={change}
        />
        <TranslatedText translationKey="label_passwordRequirements" multiline style={styles.rule}>
          More than 6 characters, must contain at least 1 number
        </TranslatedText>
      </View>
      <View style={styles.errorLine}>
        <ValidationMessage message={error} color={colors.darkPink} />
      </View>
      <PillButton
        look="primary"
        size="large"
        label="CHANGE PASSWORD"
        translationKey="changePassword"
        disabled={Boolean(error)}
        loading={isLoading}
        onPress={change}
      />
    </FormScroll>
  );
}

interface LabeledFieldProps extends ComponentProps<typeof TextField> {
  textKey: string;
  text: string;
}

/** A text field with its name above it, because the placeholder disappears when the user types. */
function LabeledField({ textKey, text, ...field }: LabeledFieldProps) {
  // The placeholder comes after the spread, so it wins over one passed by the caller. It uses the
  // same key and text as the label.
  return (
    <View>
      <TranslatedText translationKey={textKey} style={styles.label}>
        {text}
      </TranslatedText>
      <TextField {...field} placeholder={t(textKey, text)} />
    </View>
  );
}

/**
 * The error line keeps a height of at least 48 without a message, so the button doesn't jump when
 * a short one appears.
 */
const styles = StyleSheet.create({
  form: { gap: 24, padding: space.m },
  label: {
    ...fontWeightBlack(),
    marginBottom: space.s,
    marginLeft: space.m,
    fontSize: 12,
    lineHeight: 18,
    textTransform: 'uppercase',
    color: colors.white,
  },
  rule: { marginTop: space.m, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  errorLine: { minHeight: 48, justifyContent: 'center' },
});
