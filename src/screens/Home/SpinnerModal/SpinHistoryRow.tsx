import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { SpinRecord } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/** One of the user's last spins. */
export function SpinHistoryRow({ spin: { name, created, isPurchased, images } }: { spin: SpinRecord }) {
  return (
    <View style={styles.row}>
      {images && (
        <PlatformImage
          source={imageSource(images.webBackground, true)}
          contentFit="contain"
          style={styles.picture}
        />
      )}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.date}>{formatDate(created, 'MMM Do YYYY - h:mm:ss a')}</Text>
      </View>
      {!isPurchased && (
        <View style={styles.free}>
          <TranslatedText translationKey="button_freeSpin" style={styles.freeLabel}>
            FREE SPIN
          </TranslatedText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 76,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    marginHorizontal: 20,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colors.midPurple,
  },
  picture: { width: 40, height: 60, marginRight: 12 },
  words: { flex: 1 },
  name: { color: colors.white, fontSize: 13, ...fontWeightBold() },
  date: { fontSize: 10 },
  free: {
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: colors.positive70,
  },
  freeLabel: { color: colors.white, fontSize: 9, ...fontWeightBold() },
});
