/*
 * Lets the user choose a whole number from 1 to `most` and shows it beside the slider. The
 * component keeps no state: the slider reports a new value through `onChange`, and the parent has
 * to pass it back as `amount`.
 */
import Slider from '@react-native-community/slider';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

interface Props {
  amount: number;
  most: number;
  onChange: (amount: number) => void;
}

export const AmountSlider = ({ amount, most, onChange }: Props) => (
  <View style={styles.row}>
    <Slider
      accessibilityLabel={t('label_chooseAmount', 'Choose Amount')}
      aria-valuemin={1}
      aria-valuemax={most}
      aria-valuenow={amount}
      minimumValue={1}
      maximumValue={most}
      step={1}
      value={amount}
      onValueChange={onChange}
      minimumTrackTintColor={colors.darkPink}
      maximumTrackTintColor={colors.lightPurple}
      thumbTintColor={colors.darkPink}
      style={styles.slider}
    />
    <Text style={styles.amount}>{`×${amount}`}</Text>
  </View>
);

/**
 * The slider keeps 80% of the row and the number fills the rest: 240 and 60 in a row 300 wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 44 },
  slider: { width: '80%', height: 44, flexGrow: 0 },
  amount: { ...texts.largeFigure, flex: 1, textAlign: 'right' },
});
