/*
 * Draws a wide button for a game mode: a gradient behind, an optional image at the right, and the
 * texts with any extra content in front. The layers rely on the order in which they are rendered,
 * since the later ones are drawn over the earlier ones.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

/**
 * A translation key together with the English text that goes with it.
 */
interface TranslatableText {
  key: string;
  text: string;
}

interface Props {
  title: TranslatableText;
  subtitle: TranslatableText;
  /**
   * From left to right.
   */
  gradient: [string, string];
  onPress: () => void;
  /** Must have an absolute position, on the right: the texts leave room there. */
  image?: ReactNode;
  /**
   * Placed below the subtitle, in the same column as the texts, so it also keeps clear of the
   * image.
   */
  children?: ReactNode;
}

/**
 * Screen readers announce the title only, as the label stands in for the texts inside the button.
 */
export function GameModeButton({ title, subtitle, gradient, onPress, image, children }: Props) {
  // The font sizes follow the width of the window: at 390, the title is 390 / 26 = 15 and the
  // subtitle about 10.8.
  const { width } = useWindowDimensions();
  return (
    <DebouncedButton accessibilityLabel={t(title.key, title.text)} onPress={onPress} style={styles.button}>
      <LinearGradient
        colors={gradient}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.background}
      />
      {image}
      <View style={[styles.words, image ? styles.besideImage : undefined]}>
        <TranslatedText
          translationKey={title.key}
          numberOfLines={2}
          style={[styles.title, { fontSize: width / 26 }]}
        >
          {title.text}
        </TranslatedText>
        <TranslatedText
          translationKey={subtitle.key}
          numberOfLines={3}
          style={[styles.subtitle, { fontSize: width / 36 }]}
        >
          {subtitle.text}
        </TranslatedText>
        {children}
      </View>
    </DebouncedButton>
  );
}

/**
 * The height is a minimum, so longer translations make the button grow, and the background fills
 * whatever size results. With an image, the texts end 110 earlier on the right.
 */
const styles = StyleSheet.create({
  button: { minHeight: 80, justifyContent: 'center', padding: space.l },
  background: { ...StyleSheet.absoluteFill, borderRadius: corner.card },
  words: { gap: space.xs },
  besideImage: { marginRight: 110 },
  title: { ...fontNumberBold(), color: colors.darkPink, textTransform: 'uppercase' },
  subtitle: { color: colors.white },
});
