import buyIcon from '@assets/images/icons/buy_icon.png';
import sellIcon from '@assets/images/icons/sell_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { TutorialScript } from '../script';
import { Line } from './Line';
import { TapHand } from './TapHand';

const PARTNER = 'moonpilot';

/** An offer: a card that comes for the spare one that goes. */
export function TradeOffer({ script, onPress }: { script: TutorialScript; onPress: () => void }) {
  const { tradedCard, spareCard, texts: said } = script;
  return (
    <View style={styles.offer}>
      <View style={styles.head}>
        <PlatformImage source={buyIcon} tintColor={colors.darkGreen} style={styles.icon} />
        <Line of={said.itemsIn} style={texts.label} />
        <View style={styles.gap} />
        <Line of={said.itemsOut} style={texts.label} />
        <PlatformImage source={sellIcon} tintColor={colors.darkPink} style={styles.icon} />
      </View>
      <DebouncedButton accessibilityLabel={PARTNER} onPress={onPress} style={styles.row}>
        <View style={styles.band}>
          <Text style={texts.heading}>{PARTNER}</Text>
          <Line of={said.hasSentOffer} style={styles.text} />
        </View>
        <View style={styles.foot}>
          <Line of={said.minuteAgo} style={styles.text} />
        </View>
        <PlatformImage source={tradedCard} contentFit="contain" style={[styles.card, styles.left]} />
        <PlatformImage source={spareCard} contentFit="contain" style={[styles.card, styles.right]} />
        <TapHand size={80} style={styles.hand} />
      </DebouncedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.m },
  icon: { width: 16, height: 16 },
  gap: { flex: 1 },
  row: {
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderLeftColor: colors.darkGreen,
    borderRightColor: colors.darkPink,
  },
  band: { height: 96, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.midPurple },
  foot: { height: 40, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.lightPurple },
  text: texts.body,
  card: { position: 'absolute', top: space.s, width: 72, height: 120 },
  left: { left: space.m },
  right: { right: space.m },
  hand: { top: 84, left: '58%' },
});
