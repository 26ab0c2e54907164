import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  translationKey: string;
  label: string;
  value: string;
  icon?: number;
  style?: StyleProp<ViewStyle>;
}

export const Figure = ({ translationKey, label, value, icon, style }: Props) => (
  <View style={[styles.figure, style]}>
    <TranslatedText translationKey={translationKey} style={texts.label}>
      {label}
    </TranslatedText>
    <View style={styles.value}>
      {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
      <Text style={texts.figure}>{value}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Keeps the number below the label's start, even if the label is in Arabic.
  figure: { flex: 1, alignItems: 'flex-start' },
  value: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  icon: { width: 12, height: 12, tintColor: colors.darkGreen },
});
