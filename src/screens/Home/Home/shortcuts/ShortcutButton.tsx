/*
 * Draws one button of Home's shortcut row: a tinted icon, a translated label and, on request, a
 * count in a badge. The box has fixed minimum sizes, while the icon scales with the window.
 * `shortcutStyles` is exported for the wheel's button, which has its own content but the same
 * look.
 */
import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  icon: ImageRequireSource;
  translationKey: string;
  label: string;
  onPress: () => void;
  /**
   * Leave it out for a button without a badge; a count of 0 still draws one.
   */
  count?: number;
}

export function ShortcutButton({ icon, translationKey, label, onPress, count }: Props) {
  const { width } = useWindowDimensions();
  // A window 480 points wide gives an icon of 480 / 24 = 20 points a side.
  const side = width / 24;
  // The accessibility label needs the translation as a plain string, to which it can add the
  // count, as in `MY PACKS, 3`.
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
    minHeight: 40,
    minWidth: 72,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  label: { ...texts.label, color: colors.white },
});

/**
 * A single digit gets a badge at least 14 points wide; longer numbers widen it.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 14,
    minHeight: 14,
    alignItems: 'center',
    paddingHorizontal: space.xs,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
  count: { ...texts.label, ...fontNumberBold(), color: colors.white },
});
