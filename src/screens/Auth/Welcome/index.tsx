import logo from '@assets/images/logos/nuvra.png';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { hasAppleSignIn } from '@/platform/appleSignIn';
import { openLogin, openZuqSignup } from '@/routes/auth';
import { NotificationTrigger } from '@/screens/Nav/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { AuthBackground } from '../kit/AuthBackground';
import { AuthButton } from '../kit/AuthButton';
import { LogoDivider } from '../kit/LogoDivider';
import { Rise } from '../kit/Rise';
import { AppleSignInButton } from './AppleSignInButton';
import { fetchSettings, getOAuthUrl } from './slice';
import { withCategory } from './withCategory';

/** By the settings' word on choosing a category; settings without one hide the cards. */
const backgroundOpacity = (canChooseCategory: boolean | undefined) =>
  canChooseCategory === undefined ? 0 : canChooseCategory === true ? 0.75 : 0.25;

/** What a signed-out user sees first. */
export default function Welcome({ componentId }: ShownScreenProps<'nuvra.auth.screens.welcome'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const zuqLoading = useAppSelector((state) => state.screens.auth.Welcome.zuqLoading);
  const canChooseCategory = useAppSelector((state) => state.app.settings.switchStreamerCategory);
  const afterApple = hasAppleSignIn ? 100 : 0;

  useEffect(() => {
    dispatch(fetchSettings());
  }, [dispatch]);

  const handleSignupZuq = () =>
    dispatch(
      withCategory(componentId, (id) => dispatch(getOAuthUrl(({ url }) => openZuqSignup(id, url), 'zuq'))),
    );

  return (
    <View style={styles.screen}>
      <AuthBackground opacity={backgroundOpacity(canChooseCategory)} />
      <Animated.View
        entering={FadeIn.duration(500).delay(500)}
        testID="welcomeScreen"
        style={[styles.content, { paddingBottom: insets.bottom + 24 }]}
      >
        <Rise duration={300} delay={500} style={styles.logoRow}>
          <PlatformImage source={logo} contentFit="contain" accessibilityLabel="Nuvra" style={styles.logo} />
        </Rise>
        <Rise duration={300} delay={600}>
          <TranslatedText
            translationKey="label_createYourAccount"
            role="heading"
            multiline
            style={styles.heading}
          >
            CREATE YOUR ACCOUNT
          </TranslatedText>
        </Rise>
        <Rise duration={300} delay={700}>
          <AuthButton
            label="SIGN IN WITH ZUQ ID"
            translationKey="signupWithZuq"
            type="zuq"
            loading={zuqLoading}
            onPress={handleSignupZuq}
          />
        </Rise>
        {hasAppleSignIn && (
          <Rise duration={300} delay={800}>
            <AppleSignInButton componentId={componentId} style={styles.apple} />
          </Rise>
        )}
        <Rise duration={300} delay={900 + afterApple} style={styles.divider}>
          <LogoDivider label={t('label_alreadyAnNuvraCollector', 'Already an Brivo collector?')} />
        </Rise>
        <Rise duration={300} delay={1000 + afterApple}>
          <AuthButton
            label="SIGN IN TO MY ACCOUNT"
            translationKey="signInToAccount"
            onPress={() => openLogin(componentId)}
          />
        </Rise>
      </Animated.View>
      {/* Every screen of a signed-out user lies above this one: what goes wrong on them is told at once. */}
      <NotificationTrigger />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.darkerPurple },
  content: { gap: 12, paddingHorizontal: 20 },
  logoRow: { alignItems: 'center' },
  logo: { width: '40%', height: 150 },
  heading: { ...fontNumberBold(), marginBottom: 4, color: colors.white, fontSize: 16, textAlign: 'center' },
  apple: { height: 44 },
  divider: { marginTop: 12, marginBottom: 4 },
});
