import infoIcon from '@assets/images/icons/info_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export const WarningPill = ({ label, translationKey }: { label: string; translationKey: string }) => (
  <View style={styles.pill}>
    <PlatformImage source={infoIcon} contentFit="contain" tintColor={colors.white} style={styles.icon} />
    <TranslatedText translationKey={translationKey} style={styles.label}>
      {label}
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: 3,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  icon: { width: 10, height: 10 },
  label: { ...texts.label, color: colors.white },
});
