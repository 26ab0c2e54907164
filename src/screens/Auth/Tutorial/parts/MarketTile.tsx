/*
 * Shows one card of the market with its price, three tiles to a row. Whether `onPress` is given
 * decides what differs between tiles: with it the tile can be tapped, shows the free label and
 * gets the hand; without it the tile is disabled, dimmed and shows a fixed price.
 */
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import type { TutorialText } from '../script';
import { ScriptText } from './ScriptText';
import { TapHand } from './TapHand';

interface Props {
  card: ImageRequireSource;
  free: TutorialText;
  /** Only for the free card. The others are dimmed and can't be bought. */
  onPress?: () => void;
}

/**
 * Has no key, so the same digits appear in every language.
 */
const PRICE = { text: '10' };

export function MarketTile({ card, free, onPress }: Props) {
  const { width } = useWindowDimensions();
  // Takes off both page margins and the two gaps between three tiles. Rounding down matters: if
  // 340 points remain, a tile gets 113, and 3 * 113 = 339 still fits in the row.
  const tileWidth = Math.floor((width - 2 * space.page - 2 * space.s) / 3);
  return (
    <DebouncedButton
      shortCooldown
      disabled={!onPress}
      onPress={onPress}
      style={[{ width: tileWidth }, !onPress && styles.dimmed]}
    >
      <PlatformImage source={card} contentFit="contain" style={styles.image} />
      <View style={styles.price}>
        <PlatformImage source={nuvcoinIcon} contentFit="contain" style={styles.coin} />
        <ScriptText text={onPress ? free : PRICE} allowFontScaling={false} style={styles.amount} />
      </View>
      {onPress && <TapHand size={80} style={styles.hand} />}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.25 },
  image: { width: '100%', aspectRatio: 0.6 },
  price: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
  coin: { width: 16, height: 16 },
  amount: { fontFamily: 'Russo One', fontSize: 16, color: colors.white },
  hand: { right: -36, bottom: 10 },
});
