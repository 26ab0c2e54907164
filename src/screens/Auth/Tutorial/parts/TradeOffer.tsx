/*
 * Shows a made-up trade offer as one large button: the partner's name and message in the middle,
 * the card the user gets on the left and the spare card to give away on the right. The header
 * names the same sides, and its green and pink icons match the button's side borders. Card size
 * and text margins derive from one card width, so changing it keeps cards and texts apart.
 */
import buyIcon from '@assets/images/icons/buy_icon.png';
import sellIcon from '@assets/images/icons/sell_icon.png';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { TutorialScript } from '../script';
import { ScriptText } from './ScriptText';
import { TapHand } from './TapHand';

/**
 * A name, so it is shown as it is, without a translation. It is also what a screen reader
 * announces for the whole button.
 */
const PARTNER = 'moonpilot';

export function TradeOffer({ script, onPress }: { script: TutorialScript; onPress: () => void }) {
  const { tradedCard, spareCard, texts: labels } = script;
  const { width } = useWindowDimensions();
  // Narrow windows get smaller cards: 320 points give 57.6, and from 400 points on the limit of 72
  // applies.
  const cardWidth = Math.min(72, width * 0.18);
  // At the full width of 72 the height is 120, more than the band's minimum of 96, so a card can
  // reach down over the footer.
  const card = { width: cardWidth, height: cardWidth / 0.6 };
  // Leaves room for a card on each side of the texts.
  const between = { paddingHorizontal: cardWidth + space.m };
  return (
    <View style={styles.offer}>
      <View style={styles.header}>
        <PlatformImage source={buyIcon} tintColor={colors.darkGreen} style={styles.icon} />
        <ScriptText text={labels.itemsIn} style={texts.label} />
        <View style={styles.gap} />
        <ScriptText text={labels.itemsOut} style={texts.label} />
        <PlatformImage source={sellIcon} tintColor={colors.darkPink} style={styles.icon} />
      </View>
      <DebouncedButton shortCooldown accessibilityLabel={PARTNER} onPress={onPress} style={styles.row}>
        <View style={[styles.band, between]}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={texts.heading}>
            {PARTNER}
          </Text>
          <ScriptText text={labels.hasSentOffer} style={styles.text} />
        </View>
        <View style={[styles.footer, between]}>
          <ScriptText text={labels.minuteAgo} style={styles.text} />
        </View>
        <PlatformImage source={tradedCard} contentFit="contain" style={[styles.card, card, styles.left]} />
        <PlatformImage source={spareCard} contentFit="contain" style={[styles.card, card, styles.right]} />
        <TapHand size={80} style={styles.hand} />
      </DebouncedButton>
    </View>
  );
}

/**
 * The cards start `space.m` inside the side borders, the same distance that the texts' padding
 * adds to the card width.
 */
const styles = StyleSheet.create({
  offer: { gap: space.s },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.m },
  icon: { width: 16, height: 16 },
  gap: { flex: 1 },
  row: {
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderLeftColor: colors.darkGreen,
    borderRightColor: colors.darkPink,
  },
  band: { minHeight: 96, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.midPurple },
  footer: {
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightPurple,
  },
  text: { ...texts.body, color: colors.light, textAlign: 'center' },
  card: { position: 'absolute', top: space.s },
  left: { left: space.m },
  right: { right: space.m },
  hand: { top: 100, left: '62%' },
});
