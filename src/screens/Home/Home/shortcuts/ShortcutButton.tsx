import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  icon: ImageRequireSource;
  translationKey: string;
  /** The English text. */
  label: string;
  onPress: () => void;
  /** Of what waits behind the button; shown as a badge. */
  count?: number;
}

export function ShortcutButton({ icon, translationKey, label, onPress, count }: Props) {
  const { width } = useWindowDimensions();
  const side = width / 24;
  const name = t(translationKey, label);
  return (
    <DebouncedButton
      accessibilityLabel={count === undefined ? name : `${name}, ${count}`}
      onPress={onPress}
      style={shortcutStyles.box}
    >
      <PlatformImage
        source={icon}
        contentFit="contain"
        tintColor={colors.darkPink}
        style={{ width: side, height: side }}
      />
      <TranslatedText translationKey={translationKey} style={shortcutStyles.label}>
        {label}
      </TranslatedText>
      {count !== undefined && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </DebouncedButton>
  );
}

export const shortcutStyles = StyleSheet.create({
  box: {
    height: 40,
    minWidth: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginRight: 8,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: colors.midPurple,
  },
  label: { color: colors.white, fontSize: 11, textTransform: 'uppercase', ...fontWeightBold() },
});

const styles = StyleSheet.create({
  badge: {
    height: 14,
    minWidth: 14,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 7,
    backgroundColor: colors.darkGreen,
  },
  count: { color: colors.white, fontSize: 8, lineHeight: 14, ...fontNumberBold() },
});
