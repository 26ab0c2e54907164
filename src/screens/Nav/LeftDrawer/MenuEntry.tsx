import arrowIcon from '@assets/images/icons/back_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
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
        style={[styles.text, small && styles.smallText, color !== undefined && { color }]}
      >
        {text}
      </TranslatedText>
      {children}
      {leadsOut && <PlatformImage source={arrowIcon} contentFit="contain" style={styles.arrow} />}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  smallEntry: { minHeight: 40 },
  text: { flex: 1, fontSize: 16, color: colors.grey },
  smallText: { fontSize: 14, color: colors.greyText },
  // The arrow back, turned to point up and out.
  arrow: {
    width: 14,
    height: 14,
    opacity: 0.5,
    tintColor: colors.inactive70,
    transform: [{ rotate: '135deg' }],
  },
});
