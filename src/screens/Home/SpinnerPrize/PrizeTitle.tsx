/*
 * Shows the translated heading of the prize screen, which fades in from the left after the same
 * 200 ms as an item's name from the right.
 */
import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeInLeft } from 'react-native-reanimated';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

export function PrizeTitle() {
  return (
    <Animated.View entering={FadeInLeft.delay(200).easing(Easing.ease)}>
      <Text style={styles.title}>{t('label_youveWon', "YOU'VE WON")}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  title: { ...texts.title, textAlign: 'center' },
});
