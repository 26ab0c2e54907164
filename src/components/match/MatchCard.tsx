/*
 * Puts a health bar below a card and, once the card has fallen, a dark overlay with a skull on top
 * of it. The card itself comes in as `children`. Everything else depends on `condition`: without
 * it, the tile shows just the card.
 */
import skullIcon from '@assets/images/icons/skull_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { shrinkIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';
import { t } from '@/translations/t';
import { HealthBar } from './HealthBar';

interface Props {
  /**
   * Also determines the height of the overlay.
   */
  width: number;
  /** The card's health. If undefined, there is no health bar. */
  condition?: Partial<CardsHealth[string]>;
  /** Color of the health bar. */
  highlightColor: string;
  /**
   * If undefined, `HealthBar` uses its own default color.
   */
  healthBgColor?: string;
  children: ReactNode;
}

/**
 * `condition` may be incomplete. Without `health` the bar is empty, because `HealthBar` assumes 0,
 * but the skull needs `alive` to be exactly false, so an unknown state doesn't count as fallen. No
 * total is passed on, so health is measured against 100. The overlay follows the width at a ratio
 * of 2 to 3: a tile 80 wide gets one 120 high.
 */
export function MatchCard({ width, condition, highlightColor, healthBgColor, children }: Props) {
  return (
    <View style={[styles.tile, { width }]}>
      {children}
      {condition && <HealthBar health={condition.health} color={highlightColor} bgColor={healthBgColor} />}
      {condition?.alive === false && (
        <View
          accessible
          role="img"
          accessibilityLabel={t('label_fallen', 'Fallen')}
          style={[styles.overlay, { width, height: width * 1.5 }]}
        >
          <Animated.View style={shrinkIn(250)}>
            <PlatformImage source={skullIcon} contentFit="contain" style={styles.skull} />
          </Animated.View>
        </View>
      )}
    </View>
  );
}

/**
 * The overlay is positioned absolutely, so its appearance doesn't move the card or the health bar.
 */
const styles = StyleSheet.create({
  // Aligns the health bars of a row, even though cards of older seasons are taller.
  tile: { justifyContent: 'space-between' },
  overlay: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.darkPurple75,
  },
  skull: { width: 21, height: 24 },
});
