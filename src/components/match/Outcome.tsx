/*
 * Shows a match result as a text picture over a glow picture, both chosen by one boolean. The
 * boolean picks an entry of a constant table, which also holds the zoom for the text's entrance,
 * and separately picks the translated label.
 */
import defeatGlow from '@assets/images/backgrounds/defeat/defeatGlow.png';
import defeatText from '@assets/images/backgrounds/defeat/defeatText.png';
import victoryGlow from '@assets/images/backgrounds/victory/victoryGlow.png';
import victoryText from '@assets/images/backgrounds/victory/victoryText.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { easeOutBack, fadeIn, scaleIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { t } from '@/translations/t';

const OUTCOMES = {
  victory: { text: victoryText, glow: victoryGlow, zoom: 400 },
  defeat: { text: defeatText, glow: defeatGlow, zoom: 250 },
} as const;

export function Outcome({ isWon }: { isWon: boolean }) {
  const { text, glow, zoom } = OUTCOMES[isWon ? 'victory' : 'defeat'];
  const name = isWon ? t('label_victory', 'Victory') : t('label_defeat', 'Defeat');
  // `accessible` merges the pictures into one element, so screen readers announce the label once,
  // as a heading.
  return (
    <View accessible role="heading" accessibilityLabel={name} style={styles.box}>
      <Animated.View style={[styles.glow, fadeIn(300, 500)]}>
        <PlatformImage source={glow} contentFit="contain" style={styles.image} />
      </Animated.View>
      <Animated.View entering={scaleIn(zoom, 1000).easing(easeOutBack)} style={styles.text}>
        <PlatformImage source={text} contentFit="contain" style={styles.image} />
      </Animated.View>
    </View>
  );
}

/**
 * The glow is positioned absolutely, so its height of 200 doesn't stretch the box of 110: it
 * sticks out by 45 points above and below.
 */
const styles = StyleSheet.create({
  box: { height: 110, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', width: 360, height: 200 },
  text: { width: 280, height: 62 },
  image: { width: '100%', height: '100%' },
});
