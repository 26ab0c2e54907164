import plusIcon from '@assets/images/icons/plus_circle_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Funds } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { formatFundAmount } from '../formatFundAmount';

interface Props {
  funds: Partial<Funds> | undefined;
  handlePressUSD: () => void;
}

export function FundsHeader({ funds, handlePressUSD }: Props) {
  const balance = `$${formatFundAmount(funds?.usd)}`;
  return (
    <DebouncedButton
      accessibilityLabel={`${balance}, ${t('label_addFunds', 'add funds')}`}
      onPress={handlePressUSD}
      hitSlop={10}
      style={styles.pill}
    >
      <Text style={styles.balance}>{balance}</Text>
      <View style={styles.plusBox}>
        <PlatformImage source={plusIcon} contentFit="contain" style={styles.plus} />
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 26,
    paddingLeft: space.m,
    paddingRight: space.xs,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  balance: { ...fontNumberBold(), fontSize: 12, lineHeight: 18, color: colors.white },
  plusBox: { width: 20, height: 26, alignItems: 'center', justifyContent: 'center' },
  plus: { width: 14, height: 14, tintColor: colors.inactive },
});
