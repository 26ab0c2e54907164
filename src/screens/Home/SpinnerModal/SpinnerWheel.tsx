import goldFrame from '@assets/images/backgrounds/spinner/gold_frame.webp';
import pointer from '@assets/images/backgrounds/spinner/pointer.png';
import silverFrame from '@assets/images/backgrounds/spinner/silver_frame.webp';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';
import type { SpinnerItem } from '@/data/records';
import { hasHomeIndicator } from '@/platform/device';
import { colors } from '@/theme/colors';
import { cancelSpinner } from '../Home/slice';
import { PrizeIcons } from './PrizeIcons';
import { tileOf } from './ring';
import { SpinningRing } from './SpinningRing';
import type { Spin } from './useSpin';
import { WheelLights } from './WheelLights';

/**
 * Height of the visible part of the wheel, in points. On iPhones without a home button, it starts at the top of the
 * screen, elsewhere below the status bar.
 */
const HEIGHT = hasHomeIndicator ? 405 : 360;
const FRAME = { width: 600, height: 338, top: hasHomeIndicator ? 115 : 78 };
const FADE_WIDTH = 120;

/** On wide screens, fades out the sides of the wheel, where the image of its frame ends. */
function SideShades({ width }: { width: number }) {
  const side = (width - FRAME.width) / 2;
  if (side <= 0) return null;
  const [dark, clear] = [side / width, (side + FADE_WIDTH) / width] as const;
  return (
    <LinearGradient
      colors={[colors.darkerPurple, colors.darkerPurple00, colors.darkerPurple00, colors.darkerPurple]}
      locations={[dark, clear, 1 - clear, 1 - dark]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
  );
}

interface Props {
  /** Space for the phone's status bar, in points. */
  top: number;
  /** Whether spins cost nuvcoins. Otherwise, they cost silver coins. */
  isGold: boolean;
  items: readonly SpinnerItem[];
  /** Whether a spin is being bought or the wheel is spinning. */
  isBusy: boolean;
  lastSpin?: Spin;
  children: ReactNode;
}

export function SpinnerWheel({ top, isGold, items, isBusy, lastSpin, children }: Props) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();

  useEffect(() => {
    dispatch(pauseAchievement());
    return () => {
      dispatch(resumeAchievement());
      dispatch(cancelSpinner());
    };
  }, [dispatch]);

  // Load the images early: the wheel spins for only two seconds.
  useEffect(() => {
    void Image.prefetch(items.flatMap((item) => tileOf(item)?.uri ?? []));
  }, [items]);

  return (
    <View style={{ paddingTop: hasHomeIndicator ? 0 : top }}>
      <View style={styles.window}>
        <PlatformImage
          source={isGold ? goldFrame : silverFrame}
          style={[styles.frame, { left: (width - FRAME.width) / 2 }]}
        />
        <WheelLights top={FRAME.top} />
        {!isBusy && <PrizeIcons top={FRAME.top} isGold={isGold} />}
        {lastSpin && <SpinningRing key={lastSpin.count} items={items} prizeId={lastSpin.prize.id} />}
        <SideShades width={width} />
        <PlatformImage source={pointer} style={styles.pointer} />
      </View>
      <LinearGradient
        colors={[colors.darkerPurple00, colors.darkerPurple]}
        locations={[0, 36 / 37]}
        style={styles.shade}
      />
      <View style={styles.control}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height: HEIGHT, overflow: 'hidden' },
  frame: { position: 'absolute', ...FRAME },
  pointer: { position: 'absolute', top: FRAME.top - 12, left: '50%', width: 44, height: 42, marginLeft: -22 },
  // The last point is opaque and below the clipped view. Without it, a line of the wheel would show there at some pixel
  // densities.
  shade: { height: 37, marginTop: -36, marginBottom: -1 },
  // Tall enough for every button and its text, so that the page below never moves.
  control: { height: 88, marginTop: -50, alignItems: 'center' },
});
