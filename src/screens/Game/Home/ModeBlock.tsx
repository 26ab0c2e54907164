import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Label {
  key: string;
  text: string;
}

interface Props {
  /** Shown at the top, such as "NEW!". */
  tag: Label;
  title: Label;
  subtitle: Label;
  color: string;
  /** The image fades to this color at the bottom and behind the text. */
  fadeColor: string;
  background: number;
  character: number;
  onPress: () => void;
  /** Shown on the image, below the subtitle. */
  footer?: ReactNode;
  /** Shown below the image. */
  children?: ReactNode;
}

export function ModeBlock(props: Props) {
  const { tag, title, subtitle, color, fadeColor, background, character, onPress, footer, children } = props;
  return (
    <DebouncedButton cooldown={2000} onPress={onPress} style={[styles.block, { borderColor: color }]}>
      <View style={styles.image}>
        <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
        <PlatformImage source={character} contentFit="contain" style={styles.character} />
        <LinearGradient
          colors={[colors.transparent, fadeColor]}
          locations={[0.55, 1]}
          style={StyleSheet.absoluteFill}
        />
        {/* Keeps the text on the left readable. */}
        <LinearGradient
          colors={[fadeColor, colors.transparent]}
          start={{ x: 0, y: 0 }}
          end={{ x: 0.6, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.tag}>
          <TranslatedText translationKey={tag.key} style={styles.tagText}>
            {tag.text}
          </TranslatedText>
        </View>
        <View style={styles.words}>
          <TranslatedText translationKey={title.key} multiline allowFontScaling={false} style={styles.title}>
            {title.text}
          </TranslatedText>
          <TranslatedText translationKey={subtitle.key} multiline style={[styles.subtitle, { color }]}>
            {subtitle.text}
          </TranslatedText>
          {footer}
        </View>
      </View>
      {children}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  block: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: corner.card,
    backgroundColor: colors.darkestPurple,
  },
  image: {
    minHeight: 180,
    justifyContent: 'space-between',
    gap: space.s,
    padding: space.l,
    overflow: 'hidden',
  },
  character: {
    position: 'absolute',
    right: -32,
    bottom: -22,
    width: '58%',
    maxWidth: 200,
    aspectRatio: 1,
  },
  tag: {
    alignSelf: 'flex-start',
    paddingVertical: 2,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
  tagText: { ...texts.label, color: colors.darkestPurple },
  // Keeps the text off the character's face, in right-to-left languages too.
  words: { alignItems: 'flex-start', gap: space.xs, paddingRight: '33%' },
  title: { ...texts.title, textTransform: 'none' },
  subtitle: { ...texts.body, ...fontWeightBold() },
});
