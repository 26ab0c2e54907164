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
  width: number;
  /** Absent as long as nothing is known: then there is no bar. */
  condition?: Partial<CardsHealth[string]>;
  /** Of the bar. */
  highlightColor: string;
  healthBgColor?: string;
  /** The card itself. */
  children: ReactNode;
}

/** A card in a match, with what is left of it. */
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
          style={[styles.veil, { width, height: width * 1.5 }]}
        >
          <Animated.View style={shrinkIn(250)}>
            <PlatformImage source={skullIcon} contentFit="contain" style={styles.skull} />
          </Animated.View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Cards of older seasons are taller; the bars stand in one line all the same.
  tile: { justifyContent: 'space-between' },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.darkPurple75,
  },
  skull: { width: 21, height: 24 },
});
