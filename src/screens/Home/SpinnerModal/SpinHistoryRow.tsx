/*
 * Draws one past spin as a row: the prize's picture, its name above the time of the spin, and a
 * label if the spin was free.
 */
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { SpinRecord } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function SpinHistoryRow({ spin: { name, created, isPurchased, images } }: { spin: SpinRecord }) {
  // Without `images`, the picture's space is dropped too, and the text moves to the left edge. A
  // spin without a value for `isPurchased` counts as free.
  return (
    <Panel style={styles.row}>
      {images && (
        <PlatformImage
          source={imageSource(images.webBackground, true)}
          contentFit="contain"
          style={styles.image}
        />
      )}
      <View style={styles.facts}>
        <View style={styles.words}>
          <Text numberOfLines={1} style={texts.name}>
            {name}
          </Text>
          <Text style={texts.note}>{formatDate(created, 'MMM Do YYYY - h:mm:ss a')}</Text>
        </View>
        {!isPurchased && <PillLabel look="reward" label="FREE SPIN" translationKey="button_freeSpin" />}
      </View>
    </Panel>
  );
}

/**
 * `words` asks for 120 points and grows into what is left, which pushes the label to the right. If
 * 120 points, the gap and the label don't fit side by side, the label wraps below, and the row
 * grows past its `minHeight`.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginBottom: space.s,
    marginHorizontal: space.page,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  image: { width: 40, height: 60 },
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
});
