/*
 * Draws one row of the menu: a translated label, then any extra content, then an optional arrow.
 * The whole row is the button. The text styles are exported so that rows built elsewhere can
 * match.
 */
import arrowIcon from '@assets/images/icons/back_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  textKey: string;
  text: string;
  onPress: () => void;
  small?: boolean;
  /** Marks entries that lead to a web page. */
  hasArrow?: boolean;
  /**
   * Replaces the colour that comes with the text size. It stands last in the style list, so it
   * wins.
   */
  color?: string;
  disabled?: boolean;
  /**
   * Appears between the label and the arrow, as the avatar picture does.
   */
  children?: ReactNode;
}

export function MenuEntry({ textKey, text, onPress, small, hasArrow, color, disabled, children }: Props) {
  return (
    <DebouncedButton disabled={disabled} onPress={onPress} style={[styles.entry, small && styles.smallEntry]}>
      <TranslatedText
        translationKey={textKey}
        numberOfLines={2}
        style={[
          styles.text,
          small ? entryTextStyles.small : entryTextStyles.large,
          color !== undefined && { color },
        ]}
      >
        {text}
      </TranslatedText>
      {children}
      {hasArrow && <PlatformImage source={arrowIcon} contentFit="contain" style={styles.arrow} />}
    </DebouncedButton>
  );
}

/**
 * The notification settings use `small` for their own rows, so a change here alters them too.
 */
export const entryTextStyles = {
  large: { color: colors.grey, fontSize: 16, lineHeight: 24 },
  small: { color: colors.greyText, fontSize: 14, lineHeight: 20 },
};

/**
 * Minimum heights let a row grow with its label. Two large lines need 2 × 24 = 48, more than the
 * minimum of 44, while two small ones need 2 × 20 = 40 and just fit.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 44 },
  smallEntry: { minHeight: 40 },
  text: { flex: 1 },
  // The back arrow, rotated so that it points up and to the right.
  arrow: {
    width: 14,
    height: 14,
    opacity: 0.5,
    tintColor: colors.inactive70,
    transform: [{ rotate: '135deg' }],
  },
});
