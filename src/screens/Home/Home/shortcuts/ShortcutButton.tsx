import { type ImageRequireSource, StyleSheet, useWindowDimensions } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  icon: ImageRequireSource;
  translationKey: string;
  /** The English text. */
  label: string;
  onPress: () => void;
}

export function ShortcutButton({ icon, translationKey, label, onPress }: Props) {
  const { width } = useWindowDimensions();
  const side = width / 24;
  return (
    <DebouncedButton
      accessibilityLabel={t(translationKey, label)}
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
