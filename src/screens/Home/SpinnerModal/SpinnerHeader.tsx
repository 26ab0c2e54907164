/*
 * Draws the bar that stays above the scrolling page, with the title and the user's balance in the
 * currency of the wheel. The balance takes the right side if there is a back button, and otherwise
 * the left. It comes from a local copy of the store's funds, which stands still during a spin.
 */
import backIcon from '@assets/images/icons/chevron_left.png';
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import nuvtokenIcon from '@assets/images/icons/nuvtoken_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatFundAmount } from '@/components/shell/formatFundAmount';
import { BackButton } from '@/components/ui/BackButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';

/**
 * The screen also subtracts this from the top inset in a modal. With an inset of 91, `top` is 47,
 * and the bar ends at 47 + 44 = 91, level with the inset.
 */
export const HEADER_HEIGHT = 44;

interface Props {
  /** Space for the phone's status bar, in points. */
  top: number;
  /** Whether spins cost nuvcoins. Otherwise, they cost silver coins. */
  isGold: boolean;
  /** While the wheel is spinning, the balance doesn't change: that would give the prize away. */
  isSpinning: boolean;
  /** Absent in a modal, which has its own close button. */
  onBack?: () => void;
}

export function SpinnerHeader({ top, isGold, isSpinning, onBack }: Props) {
  const latest = useAppSelector(({ auth }) => auth.funds);
  const [funds, setFunds] = useState(latest);
  // Setting state while rendering makes React render again at once, before the old balance is
  // painted. The comparison ends the loop: on the second pass, both are the same object. A change
  // during a spin is picked up by the first render after it.
  if (!isSpinning && funds !== latest) setFunds(latest);
  const balance = (
    <View style={[styles.balance, isGold ? styles.gold : styles.silver]}>
      <PlatformImage source={isGold ? nuvcoinIcon : nuvtokenIcon} contentFit="contain" style={styles.coin} />
      <PrintedText style={styles.amount}>
        {formatFundAmount(funds?.[isGold ? 'deruduvi' : 'silvercoins'])}
      </PrintedText>
    </View>
  );
  // With `box-none`, touches beside the button reach the page below. Both sides are rendered even
  // if one is empty: their equal `flex` keeps the title centered.
  return (
    <View pointerEvents="box-none" style={[styles.bar, { height: top + HEADER_HEIGHT, paddingTop: top }]}>
      <View style={styles.side}>
        {onBack ? (
          <BackButton onPress={onBack} style={styles.back}>
            <PlatformImage
              source={backIcon}
              contentFit="contain"
              tintColor={colors.white}
              style={styles.backIcon}
            />
          </BackButton>
        ) : (
          balance
        )}
      </View>
      <Text style={styles.title}>Prize Wheel</Text>
      <View style={[styles.side, styles.right]}>{onBack && balance}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    // Hides the page, which scrolls behind the header.
    backgroundColor: colors.darkerPurple,
  },
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  back: { width: 44, height: 44, justifyContent: 'center' },
  backIcon: { width: 20, height: 20 },
  title: texts.section,
  balance: {
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingLeft: space.xs,
    paddingRight: space.s,
    borderRadius: corner.round,
  },
  gold: { backgroundColor: colors.darkerGold },
  silver: { backgroundColor: colors.silverBack },
  coin: { width: 16, height: 16 },
  amount: texts.figure,
});
