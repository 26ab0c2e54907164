import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeInLeft } from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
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
  title: { color: colors.white, fontSize: 22, textAlign: 'center', ...fontNumberBold() },
});
