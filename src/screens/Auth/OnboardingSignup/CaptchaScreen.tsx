/*
 * Loads the captcha page in a web view and turns the messages it posts into store updates. `stage`
 * decides what is visible: a loader covers the page until the page reports that the captcha is
 * shown, and a failure replaces the page with a retry view. Solving the captcha doesn't change
 * `stage`. It only stores the token, and the screen's parent then swaps this component for the
 * form.
 */
import closeIcon from '@assets/images/icons/close_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useTimeout } from '@/components/ui/useTimeout';
import { setRecaptchaError, setRecaptchaKey } from '@/core/session/slice';
import { useAppDispatch } from '@/core/store';
import { CAPTCHA_PAGE_URL } from '@/platform/config';
import { logInfo } from '@/platform/log';
import { WebPage } from '@/platform/WebPage';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { CAPTCHA_PAGE, readCaptchaMessage } from './captchaPage';

/** How long the captcha may take to appear, in milliseconds. */
const LOADING_TIMEOUT = 20_000;

interface Props {
  cancel: () => void;
}

export function CaptchaScreen({ cancel }: Props) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState<'loading' | 'shown' | 'failed'>('loading');

  // Also handles load errors from `WebPage`, so the reason isn't limited to the words that the
  // page reports.
  const fail = (reason: unknown) => {
    dispatch(setRecaptchaError(reason));
    setStage('failed');
  };

  // Covers the loading stage only: once the captcha is shown, the user may take longer than 20
  // seconds to solve it.
  useTimeout(stage === 'loading', () => fail('error'), LOADING_TIMEOUT);

  // Text in another format arrives here as an empty object, so `captcha` is undefined and nothing
  // happens. A `solved` message without a token is ignored too.
  const receive = (text: string) => {
    const { captcha, token } = readCaptchaMessage(text);
    if (captcha === 'shown') {
      setStage('shown');
    } else if (captcha !== 'solved') {
      if (captcha) fail(captcha);
    } else if (token) {
      // Logs the event without the token, which must stay out of the log.
      logInfo('Verified code from hCaptcha');
      dispatch(setRecaptchaKey(token));
    }
  };

  // A failure unmounts `WebPage`, so a retry mounts a new one instead of reusing the page that
  // failed.
  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={styles.header}>
        <DebouncedButton
          accessibilityLabel={t('button_cancel', 'Cancel')}
          onPress={cancel}
          style={styles.cancel}
        >
          <PlatformImage
            source={closeIcon}
            contentFit="contain"
            tintColor={colors.white}
            style={styles.icon}
          />
        </DebouncedButton>
      </View>
      {stage === 'failed' ? (
        <LoadFailure onRetry={() => setStage('loading')} />
      ) : (
        <View style={styles.widget}>
          <WebPage url={CAPTCHA_PAGE_URL} html={CAPTCHA_PAGE} onMessage={receive} onError={fail} />
          {stage === 'loading' && (
            <View style={styles.loading}>
              <Loader />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  header: { zIndex: 5, flexDirection: 'row', paddingHorizontal: 10 },
  cancel: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 18, height: 18 },
  widget: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, zIndex: 20, padding: 20, backgroundColor: colors.darkerPurple },
});
