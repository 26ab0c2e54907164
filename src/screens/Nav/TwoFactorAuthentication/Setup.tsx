/*
 * Guides the user through setting up two-factor authentication: get the secret into an
 * authenticator app, keep the backup code, then confirm with a code from that app and the
 * account's password. The secret can be taken from the QR code or from the deep link, which
 * Android opens and other platforms show as text to copy. The typed code and password stay in the
 * component's state until `confirm` passes them to the slice with the user's email.
 */
import { useState } from 'react';
import { Platform, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CodeInput } from '@/components/ui/CodeInput';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { FormScroll } from '@/components/ui/FormScroll';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import type { OwnUser, TwoFactorSetup } from '@/data/records';
import type { Thunk } from '@/network/types';
import { copyText } from '@/platform/clipboard';
import { openUrl } from '@/platform/links';
import { openWebPage } from '@/platform/webPages';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { verifyTwoFactor } from './slice';

/**
 * Opened on Android if the deep link fails to open, for example because no installed app handles
 * it.
 */
const STORE_PAGE = 'https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2';

/**
 * Copies a text and then confirms it with a toast. It is a thunk so that `Secret` and `Backup` can
 * share it through `dispatch`.
 */
const copy =
  (text: string, message: string): Thunk =>
  async (dispatch) => {
    // Wait for the copy, or the toast would report success even if copying failed.
    await copyText(text);
    dispatch(addNotification({ type: 'success', title: 'Copied', subtitle: message }));
  };

/**
 * Reads the `secret` parameter of the deep link: "?secret=ABCD2345&issuer=x" gives "ABCD2345". The
 * character before the name has to be "?" or "&", so a parameter that merely ends in "secret"
 * doesn't match. The value ends at "&" or "#" and is decoded afterwards, so an encoded "&" inside
 * it doesn't cut it short.
 */
const secretOf = (link: string) => decodeURIComponent(/[?&]secret=([^&#]*)/.exec(link)?.[1] ?? '');

/**
 * The blocks rise one after another, with delays from 300 to 700 ms in the order in which the user
 * needs them.
 */
export function Setup({ user, setup }: { user: OwnUser; setup: TwoFactorSetup }) {
  // The QR code is an image source, while the deep link is either opened or searched for the
  // secret, depending on the platform.
  const { qrCode, deeplink, backupCode } = setup;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const isLoading = useAppSelector(({ screens }) => screens.nav.TwoFactorAuthentication.loading > 0);
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  // The code needs exactly 6 characters and the password at least 4. This only spares pointless
  // requests: whether they are correct is decided elsewhere.
  const isComplete = code.length === 6 && password.length > 3;
  const confirm = () => {
    // The password field's submit key also ends up here, without passing the button's disabled
    // state, so an incomplete form or a second submit has to be stopped here.
    if (isComplete && !isLoading) dispatch(verifyTwoFactor({ code, email: user.email ?? '', password }));
  };

  return (
    <FormScroll contentStyle={[styles.page, { paddingBottom: bottom + space.page }]}>
      <Rise duration={300} delay={300} style={styles.block}>
        <TranslatedText translationKey="label_twoFactorHeader" role="heading" multiline style={styles.title}>
          Two Factor Authentication
        </TranslatedText>
        {/* The QR code contains the secret, so don't cache it on the phone. */}
        <PlatformImage
          source={{ uri: qrCode }}
          cachePolicy="none"
          accessibilityLabel="QR Code"
          style={styles.qrCode}
        />
      </Rise>
      <Rise duration={300} delay={400} style={styles.block}>
        <TranslatedText translationKey="label_twoFactorScanText" multiline style={styles.text}>
          Scan the QR Code with your Authenticator App and enter your password and the 6-digit code to enable
          Two-Factor Authentication
        </TranslatedText>
        <TranslatedText translationKey="label_twoFactorOR" style={styles.between}>
          OR
        </TranslatedText>
      </Rise>
      <Rise duration={300} delay={600} style={styles.block}>
        {Platform.OS === 'android' ? (
          <PillButton
            look="primary"
            size="large"
            label="Open Authenticator"
            translationKey="button_openAuthenticator"
            onPress={() => void openUrl(deeplink).catch(() => openWebPage(STORE_PAGE))}
            style={styles.authenticator}
          />
        ) : (
          <Secret secret={secretOf(deeplink)} />
        )}
        {/* Above the fields, so that the user sees the backup code: once the setup is confirmed, it is gone. */}
        <Backup code={backupCode} />
        <TranslatedText translationKey="label_twoFactorThen" style={styles.between}>
          THEN
        </TranslatedText>
        <TranslatedText translationKey="label_twoFactorEnterCode" multiline style={styles.text}>
          Input the code from your authenticator app with your Brivo password below.
        </TranslatedText>
        <CodeInput
          autoFocus={false}
          focusColor={colors.darkPink}
          accessibilityLabel={t('label_confirmCode', 'Enter Two-Factor Code')}
          onChange={setCode}
        />
        <TextField
          purpose="password"
          placeholder={t('label_yourPassword', 'Your Password')}
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={confirm}
        />
      </Rise>
      <Rise duration={300} delay={700} style={styles.block}>
        <PillButton
          look="primary"
          size="large"
          label="CONFIRM"
          disabled={!isComplete}
          loading={isLoading}
          onPress={confirm}
        />
      </Rise>
    </FormScroll>
  );
}

/**
 * Shows the secret in groups of four to make typing it easier: "ABCD2345EF" appears as "ABCD 2345
 * EF". Pressing it copies the original without spaces. `match` returns null if there is no secret,
 * hence the `?.`.
 */
function Secret({ secret }: { secret: string }) {
  const dispatch = useAppDispatch();
  return (
    <>
      <TranslatedText translationKey="label_twoFactorCopySecret" multiline style={styles.text}>
        Copy this code and manually input into your authenticator app.
      </TranslatedText>
      <DebouncedButton
        onPress={() => dispatch(copy(secret, 'Two-factor authentication secret key copied to clipboard.'))}
        style={styles.secret}
      >
        <Text style={styles.secretText}>{secret.match(/.{1,4}/g)?.join(' ')}</Text>
      </DebouncedButton>
    </>
  );
}

/**
 * Copies the backup code on a long press, so a normal tap does nothing. Screen readers get the
 * same function as a named action, since a long press is hard to discover there.
 */
function Backup({ code }: { code: string }) {
  const dispatch = useAppDispatch();
  // Shared by the gesture and the accessibility action. `longpress` is the only action declared,
  // so the handler needn't look at the event's name.
  const copyCode = () => dispatch(copy(code, 'Backup Code copied to clipboard.'));
  return (
    <Pressable
      onLongPress={copyCode}
      accessibilityActions={[{ name: 'longpress', label: 'Copy Text' }]}
      onAccessibilityAction={copyCode}
      style={styles.backup}
    >
      <TranslatedText translationKey="label_backupCodeText" multiline style={styles.backupText}>
        This is your Backup Code. You will need this to recover your account should you ever lose access to
        your Two-Factor Authentication Device.
      </TranslatedText>
      <Text style={styles.backupCode}>{code}</Text>
    </Pressable>
  );
}

/**
 * React Native counts borders as part of the width, so the QR code itself gets 146 of the 150
 * points. The dashed border sets the secret, which a press copies, apart from the backup code with
 * its solid one.
 */
const styles = StyleSheet.create({
  page: { gap: space.l, paddingTop: space.l, paddingHorizontal: space.page },
  block: { gap: space.l },
  title: { ...texts.heading, textAlign: 'center' },
  qrCode: {
    alignSelf: 'center',
    width: 150,
    height: 150,
    borderWidth: 2,
    borderColor: colors.darkPink,
    borderRadius: 20,
  },
  text: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
  between: { ...texts.section, textAlign: 'center' },
  authenticator: { minHeight: 50 },
  secret: {
    padding: space.l,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.inactive,
    borderRadius: 20,
  },
  secretText: {
    ...fontNumberBold(),
    fontSize: 14,
    letterSpacing: 1,
    color: colors.white,
    textAlign: 'center',
  },
  backup: {
    gap: space.s,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.darkPink,
    borderRadius: corner.inner,
  },
  backupText: { ...texts.note, textAlign: 'center' },
  backupCode: { ...texts.name, ...fontWeightBlack(), textAlign: 'center' },
});
