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
import { tileOf } from './ring';
import { TurningRing } from './TurningRing';
import type { Turn } from './useSpin';
import { WheelLights } from './WheelLights';
import { WheelSigns } from './WheelSigns';

/** On iPhones without a home button from the glass, elsewhere from where the phone's own bar ends. */
const HEIGHT = hasHomeIndicator ? 405 : 360;
const FRAME = { width: 600, height: 338, top: hasHomeIndicator ? 115 : 78 };
const FADES_OVER = 120;

/** The screen's ground, unseen. */
const SHADE = `${colors.darkerPurple}00`;

/** On a wide screen the wheel ends in the dark, not with its frame's picture. */
function SideShades({ width }: { width: number }) {
  const side = (width - FRAME.width) / 2;
  if (side <= 0) return null;
  const [dark, clear] = [side / width, (side + FADES_OVER) / width] as const;
  return (
    <LinearGradient
      colors={[colors.darkerPurple, SHADE, SHADE, colors.darkerPurple]}
      locations={[dark, clear, 1 - clear, 1 - dark]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
  );
}

interface Props {
  /** Where the phone's own bar ends. */
  top: number;
  /** Priced in nuvcoins, else in silver coins. */
  isGold: boolean;
  items: readonly SpinnerItem[];
  /** From the press until the wheel can be turned again. */
  isSpinning: boolean;
  /** The last spin of this visit. */
  turn?: Turn;
  /** Lies on the wheel's hub. */
  children: ReactNode;
}

/** The upper part of the prize wheel. */
export function SpinnerWheel({ top, isGold, items, isSpinning, turn, children }: Props) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();

  useEffect(() => {
    // No quest interrupts the wheel.
    dispatch(pauseAchievement());
    return () => {
      dispatch(resumeAchievement());
      dispatch(cancelSpinner());
    };
  }, [dispatch]);

  // A turn takes two seconds: its tiles must be there when it begins.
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
        {!isSpinning && <WheelSigns top={FRAME.top} isGold={isGold} />}
        {turn && <TurningRing key={turn.count} items={items} prizeId={turn.prize.id} />}
        <SideShades width={width} />
        <PlatformImage source={pointer} style={styles.pointer} />
        <LinearGradient colors={[SHADE, colors.darkerPurple]} style={styles.shade} />
      </View>
      <View style={styles.control}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height: HEIGHT, overflow: 'hidden' },
  frame: { position: 'absolute', ...FRAME },
  pointer: { position: 'absolute', top: FRAME.top - 12, left: '50%', width: 44, height: 42, marginLeft: -22 },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 36 },
  // As high as its highest state, so that the page below stands still.
  control: { height: 88, marginTop: -50, alignItems: 'center' },
});
