/*
 * Lays out the Welcome screen for signed-out users, with Zuq, Apple where available, and an
 * existing account as the ways in. On mounting, it requests the settings; their arrival in the
 * store sets the strength of the background and decides whether `withCategory` puts the category
 * screen before a sign-up. The screen keeps no state of its own: the loading flag and the settings
 * come from the store, and the buttons either dispatch an action or open a route.
 */
import logo from '@assets/images/logos/nuvra.png';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { NotificationTrigger } from '@/core/toasts/NotificationTrigger';
import type { ShownScreenProps } from '@/navigation/types';
import { hasAppleSignIn } from '@/platform/appleSignIn';
import { openLogin, openZuqSignup } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { AuthBackground } from '../kit/AuthBackground';
import { authTextStyles } from '../kit/authTextStyles';
import { LogoDivider } from '../kit/LogoDivider';
import { AppleSignInButton } from './AppleSignInButton';
import { fetchSettings, getOAuthUrl } from './slice';
import { withCategory } from './withCategory';

/**
 * Until the settings hold this flag, the cards stay invisible, so they don't appear at one
 * strength and jump to another. After that, they show at 0.75 if users can choose a category and
 * at 0.25 if not.
 */
const backgroundOpacity = (canChooseCategory: boolean | undefined) =>
  canChooseCategory === undefined ? 0 : canChooseCategory === true ? 0.75 : 0.25;

export default function Welcome({ componentId }: ShownScreenProps<'nuvra.auth.screens.welcome'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const zuqLoading = useAppSelector((state) => state.screens.auth.Welcome.zuqLoading);
  const canChooseCategory = useAppSelector((state) => state.app.settings.switchStreamerCategory);
  // Keeps the entrances in sequence whether or not Apple's button takes the 800 ms slot: the
  // divider and the login button follow at 1000 and 1100 ms with it, at 900 and 1000 ms without.
  const appleDelay = hasAppleSignIn ? 100 : 0;

  useEffect(() => {
    dispatch(fetchSettings());
  }, [dispatch]);

  // The page's URL is requested only once the category step is over or skipped. `id` may then
  // belong to another screen, so the route must start from it and not from `componentId`. The
  // provider is named because `getOAuthUrl` defaults to Twitch.
  const handleSignupZuq = () =>
    dispatch(
      withCategory(componentId, (id) => dispatch(getOAuthUrl(({ url }) => openZuqSignup(id, url), 'zuq'))),
    );

  // On windows at least 360 wide, the logo takes 16% of the height but at most 150: 128 on a
  // height of 800, 150 on a height of 1000.
  return (
    <View style={styles.screen}>
      <AuthBackground opacity={backgroundOpacity(canChooseCategory)} />
      <Animated.View
        testID="welcomeScreen"
        style={[styles.content, { paddingBottom: insets.bottom + space.page }, fadeIn(500, 500)]}
      >
        <Rise duration={300} delay={500} style={styles.logoRow}>
          <PlatformImage
            source={logo}
            contentFit="contain"
            accessibilityLabel="Nuvra"
            // On narrow screens, a larger logo would touch the front card.
            style={[styles.logo, { height: width < 360 ? 48 : Math.min(150, height * 0.16) }]}
          />
        </Rise>
        <Rise duration={300} delay={600}>
          <TranslatedText
            translationKey="label_createYourAccount"
            role="heading"
            multiline
            style={authTextStyles.title}
          >
            CREATE YOUR ACCOUNT
          </TranslatedText>
        </Rise>
        <Rise duration={300} delay={700}>
          <PillButton
            look="zuq"
            size="large"
            label="SIGN IN WITH ZUQ ID"
            translationKey="signupWithZuq"
            loading={zuqLoading}
            onPress={handleSignupZuq}
          />
        </Rise>
        {hasAppleSignIn && (
          <Rise duration={300} delay={800}>
            <AppleSignInButton componentId={componentId} style={styles.apple} />
          </Rise>
        )}
        <Rise duration={300} delay={900 + appleDelay} style={styles.divider}>
          <LogoDivider label={t('label_alreadyAnNuvraCollector', 'Already a Brivo collector?')} />
        </Rise>
        <Rise duration={300} delay={1000 + appleDelay}>
          <PillButton
            look="primary"
            size="large"
            label="SIGN IN TO MY ACCOUNT"
            translationKey="signInToAccount"
            onPress={() => openLogin(componentId)}
          />
        </Rise>
      </Animated.View>
      {/* Opens toasts on all screens for signed-out users: the Welcome screen stays mounted below the others. */}
      <NotificationTrigger />
    </View>
  );
}

/**
 * `flex-end` holds the content at the bottom, so spare height stays above the logo.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.darkerPurple },
  content: { gap: space.m, paddingHorizontal: space.page },
  logoRow: { alignItems: 'center' },
  logo: { width: '40%' },
  apple: { height: 44 },
  divider: { marginVertical: space.s },
});
