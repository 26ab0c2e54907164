/*
 * Shows the button that leaves a prize, scaled in at the bottom of the screen.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { scaleIn } from '@/components/ui/entrances';
import { hasHomeIndicator } from '@/platform/device';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

export function ContinueButton({ onPress }: { onPress: () => void }) {
  // The handler is wrapped so that the caller's function doesn't receive the press event.
  return (
    <Animated.View entering={scaleIn(500, 400)} style={styles.place}>
      <DebouncedButton
        accessibilityLabel={t('button_continue', 'CONTINUE')}
        onPress={() => onPress()}
        style={styles.button}
      >
        <TranslatedText translationKey="button_continue" style={styles.label}>
          CONTINUE
        </TranslatedText>
      </DebouncedButton>
    </Animated.View>
  );
}

/**
 * The button lies over its parent and takes up no space in the layout, so the content has to leave
 * room for it. On phones with a home indicator it sits at 54 instead of 20, clear of the system's
 * bar.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: hasHomeIndicator ? 54 : 20, left: 20 },
  button: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.darkPink,
  },
  label: { color: colors.white, fontSize: 13, ...fontNumberBold() },
});
