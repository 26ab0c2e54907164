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
  /** As in the settings below the line. */
  small?: boolean;
  /** Marks what leaves the menu for good, such as a web page. */
  leadsOut?: boolean;
  color?: string;
  disabled?: boolean;
  /** At the right edge. */
  children?: ReactNode;
}

/** One line of the account's menu. */
export function MenuEntry({ textKey, text, onPress, small, leadsOut, color, disabled, children }: Props) {
  return (
    <DebouncedButton disabled={disabled} onPress={onPress} style={[styles.entry, small && styles.smallEntry]}>
      <TranslatedText
        translationKey={textKey}
        numberOfLines={2}
        style={[styles.text, small ? entryTexts.small : entryTexts.large, color !== undefined && { color }]}
      >
        {text}
      </TranslatedText>
      {children}
      {leadsOut && <PlatformImage source={arrowIcon} contentFit="contain" style={styles.arrow} />}
    </DebouncedButton>
  );
}

/** In the menu's upper part, and in the settings below the line. */
export const entryTexts = {
  large: { color: colors.grey, fontSize: 16, lineHeight: 24 },
  small: { color: colors.greyText, fontSize: 14, lineHeight: 20 },
};

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 44 },
  smallEntry: { minHeight: 40 },
  text: { flex: 1 },
  // The arrow back, turned to point up and out.
  arrow: {
    width: 14,
    height: 14,
    opacity: 0.5,
    tintColor: colors.inactive70,
    transform: [{ rotate: '135deg' }],
  },
});
