import brivoLogo from '@assets/images/logos/brivo-light.png';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeOut } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { resumeApp } from '@/core/session/resumeApp';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightRegular } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { LOGO_EXIT, SplashLogo } from './SplashLogo';
import { useLeaveSplash } from './useLeaveSplash';
import { useUpdate } from './useUpdate';

const LOGO_ENTRANCE = 600;
const FOOTER_LEAVES = 1800;

const EASE_OUT = Easing.bezier(0, 0, 0.58, 1);

/** The first screen of every start and sign-in: restores the session while it looks for an update. */
export default function SplashScreen({ componentId }: ShownScreenProps<'nuvra.splashScreen'>) {
  const dispatch = useAppDispatch();
  const awaitsConnection = useAppSelector(({ auth }) => auth.awaitsConnection);
  const { isUpToDate, text } = useUpdate();
  const hasLogoEntered = useAfter(LOGO_ENTRANCE, true);
  // Without a connection the logo stays, or comes back: an empty screen would look broken.
  const logoLeaves = hasLogoEntered && isUpToDate && !awaitsConnection;
  const isLogoDone = useAfter(LOGO_EXIT, logoLeaves);
  const hasFooterLeft = useAfter(FOOTER_LEAVES, true);
  useLeaveSplash({ componentId, isReady: logoLeaves && isLogoDone });

  useEffect(() => {
    hideLaunchScreen();
    dispatch(resumeApp());
  }, [dispatch]);

  return (
    <SafeAreaView style={styles.screen}>
      <Animated.View style={[styles.body, fadeIn(LOGO_ENTRANCE)]}>
        <SplashLogo leaves={logoLeaves} />
        {!hasFooterLeft && (
          <Animated.View exiting={FadeOut.duration(400).easing(EASE_OUT)} style={styles.footer}>
            <Text style={styles.poweredBy}>Powered by</Text>
            <PlatformImage
              source={brivoLogo}
              contentFit="contain"
              tintColor={colors.white}
              style={styles.brand}
              accessibilityLabel="Brivo"
            />
          </Animated.View>
        )}
        {/* Mostly the next screen is there before it shows. */}
        {isLogoDone && (
          <Animated.View style={[StyleSheet.absoluteFill, fadeIn(300, 400)]}>
            <Loader />
          </Animated.View>
        )}
      </Animated.View>
      <View style={styles.status} accessibilityLiveRegion="polite">
        <Text style={styles.statusText}>
          {awaitsConnection ? 'No connection. The app goes on as soon as there is one.' : text}
        </Text>
      </View>
    </SafeAreaView>
  );
}

/** True once the condition has held for so many milliseconds, and as long as it holds. */
function useAfter(milliseconds: number, condition: boolean): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    if (!condition) return;
    const timer = setTimeout(() => setHasPassed(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasPassed(false);
    };
  }, [condition, milliseconds]);
  return hasPassed;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple, overflow: 'hidden' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footer: { position: 'absolute', bottom: 0, alignItems: 'center' },
  poweredBy: { ...texts.label, ...fontNumberBold(), color: colors.darkPink },
  brand: { width: 100, height: 20, marginTop: space.s },
  status: {
    minHeight: 40,
    margin: space.page,
    paddingHorizontal: space.page,
    alignItems: 'center',
    justifyContent: 'center',
  },
  statusText: { ...texts.note, ...fontWeightRegular(), textAlign: 'center' },
});
