import brivoLogo from '@assets/images/logos/brivo-light.png';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fadeIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { type SplashState, splashCover } from '@/core/splashCover';
import { useValue } from '@/navigation/emitter';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { recordTouch } from '@/platform/repeatedTaps';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightRegular } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { LOGO_EXIT, SplashLogo } from './SplashLogo';
import { useUpdate } from './useUpdate';

const LOGO_ENTRANCE = 600;
/** Time between the logo's exit and the loader, in milliseconds. Usually, the next screen opens sooner. */
const LOADER_DELAY = 400;

/**
 * The visible part of the splash screen. Also checks for an update. It shows before the store and the navigator exist,
 * so this component and its imports must not use them.
 */
export function SplashCover() {
  const state = useValue(splashCover);
  return state && <Cover {...state} />;
}

function Cover({ awaitsConnection = false, onLogoGone }: SplashState) {
  const { top, bottom } = useSafeAreaInsets();
  const { isUpToDate, text } = useUpdate();
  const hasLogoEntered = useTrueAfter(LOGO_ENTRANCE, true);
  // While startup waits for a connection, the logo stays or comes back: an empty screen would look broken.
  const isLogoLeaving = hasLogoEntered && isUpToDate && !awaitsConnection && onLogoGone !== undefined;
  const hasLogoGone = useTrueAfter(LOGO_EXIT, isLogoLeaving);
  const isLate = useTrueAfter(LOGO_EXIT + LOADER_DELAY, isLogoLeaving);

  useEffect(() => hideLaunchScreen(), []);
  useEffect(() => onLogoGone?.(isLogoLeaving && hasLogoGone), [onLogoGone, isLogoLeaving, hasLogoGone]);

  return (
    // Buttons ignore repeated taps, but only if all touches are recorded. Otherwise, a user who keeps tapping after a
    // sign-in could press a button of the next screen.
    <View onTouchStart={recordTouch} style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Animated.View style={[styles.body, fadeIn(LOGO_ENTRANCE)]}>
        <SplashLogo isLeaving={isLogoLeaving} />
        <Animated.View style={[styles.footer, footerExit]}>
          <Text style={styles.poweredBy}>Powered by</Text>
          <PlatformImage
            source={brivoLogo}
            contentFit="contain"
            tintColor={colors.white}
            style={styles.brand}
            accessibilityLabel="Brivo"
          />
        </Animated.View>
        {isLate && (
          <Animated.View style={[StyleSheet.absoluteFill, fadeIn(300)]}>
            <Loader />
          </Animated.View>
        )}
      </Animated.View>
      <View style={styles.status} accessibilityLiveRegion="polite">
        <Text style={styles.statusText}>
          {awaitsConnection ? 'No connection. We’ll continue as soon as it’s back.' : text}
        </Text>
      </View>
    </View>
  );
}

/** Returns true once the condition has been true for this many milliseconds, until it turns false. */
function useTrueAfter(milliseconds: number, condition: boolean): boolean {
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

const footerExit = {
  animationName: css.keyframes({ from: { opacity: 1 }, to: { opacity: 0 } }),
  animationDuration: 400,
  animationDelay: 1800,
  animationFillMode: 'forwards',
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkerPurple, overflow: 'hidden' },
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
