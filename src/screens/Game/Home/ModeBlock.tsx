import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

interface Words {
  key: string;
  text: string;
}

interface Props {
  /** The few letters of news at the top. */
  news: Words;
  title: Words;
  subtitle: Words;
  color: string;
  /** What the picture darkens to. */
  shade: string;
  background: number;
  character: number;
  onPress: () => void;
  /** On the picture, at its lower edge. */
  footer?: ReactNode;
  /** Below the picture. */
  children?: ReactNode;
}

/** One of the game's two large entrances. */
export function ModeBlock(props: Props) {
  const { news, title, subtitle, color, shade, background, character, onPress, footer, children } = props;
  return (
    <DebouncedButton cooldown={2000} onPress={onPress} style={[styles.block, { borderColor: color }]}>
      <View style={styles.stage}>
        <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
        <PlatformImage source={character} contentFit="contain" style={styles.character} />
        <LinearGradient
          colors={[colors.transparent, shade]}
          locations={[0.55, 1]}
          style={StyleSheet.absoluteFill}
        />
        {/* The words stand on the picture's left half. */}
        <LinearGradient
          colors={[shade, colors.transparent]}
          start={{ x: 0, y: 0 }}
          end={{ x: 0.6, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.news}>
          <TranslatedText translationKey={news.key} style={styles.newsText}>
            {news.text}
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
  stage: {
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
  news: {
    alignSelf: 'flex-start',
    paddingVertical: 2,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
  newsText: { ...texts.label, color: colors.darkestPurple },
  // Beside the character's face, also what is written from right to left.
  words: { alignItems: 'flex-start', gap: space.xs, paddingRight: '33%' },
  title: { ...texts.title, textTransform: 'none' },
  subtitle: { ...texts.body, ...fontWeightBold() },
});
