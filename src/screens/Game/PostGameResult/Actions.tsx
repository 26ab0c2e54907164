/*
 * Draws the row of buttons that ends the result screen. The presence of `onNext` decides the
 * layout: without it, DONE is the only button, looks primary and fills the row. With it, DONE
 * becomes quiet and shrinks to its content, and the button for the next match takes the remaining
 * width.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  onDone: () => void;
  /** Absent if no next match is offered. */
  onNext?: () => void;
  /**
   * Comes after the row's own style, so its values win. PostGameResult passes the bottom padding
   * this way.
   */
  style?: StyleProp<ViewStyle>;
}

export function Actions({ onDone, onNext, style }: Props) {
  // Conditions that don't apply leave false or undefined in the styles, which React Native
  // ignores.
  return (
    <View style={[styles.row, style]}>
      <PillButton
        label="DONE"
        translationKey="button_done"
        look={onNext ? 'quiet' : 'primary'}
        size="large"
        onPress={onDone}
        style={!onNext && styles.wide}
        textStyle={onNext && styles.second}
      />
      {onNext && (
        <DebouncedButton onPress={onNext} style={[styles.next, styles.wide]}>
          <TranslatedText translationKey="button_playNextMatch" multiline style={styles.label}>
            PLAY NEXT MATCH
          </TranslatedText>
          <TranslatedText translationKey="label_sameRoster" style={styles.roster}>
            SAME ROSTER
          </TranslatedText>
        </DebouncedButton>
      )}
    </View>
  );
}

/**
 * `row` has no bottom padding of its own, because that depends on the device's safe area.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, paddingTop: space.m, paddingHorizontal: space.page },
  wide: { flex: 1 },
  second: { color: colors.inactive },
  next: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  label: { ...fontNumberBold(), fontSize: 12, lineHeight: 16, color: colors.white, textAlign: 'center' },
  roster: { ...texts.label, color: colors.transwhite70 },
});
