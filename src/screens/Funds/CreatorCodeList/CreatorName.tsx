/*
 * Shows a creator in one row: an icon if there is one, the name, and a dot with LIVE while the
 * creator is live. The list of creators and the bar with the chosen creator both use it.
 */
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Creator } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

export function CreatorName({ creator: { images, username, isLive } }: { creator: Creator }) {
  const icon = imageSourceFromList(images, { name: 'icon' });
  return (
    <View style={styles.row}>
      {icon && <PlatformImage source={icon} contentFit="cover" style={styles.icon} />}
      <Text numberOfLines={1} style={styles.name}>
        {username}
      </Text>
      {isLive && (
        <>
          <View style={styles.dot} />
          <TranslatedText translationKey="label_live" style={styles.live}>
            LIVE
          </TranslatedText>
        </>
      )}
    </View>
  );
}

/**
 * The name takes the free width, so the live mark sits at the end of the row and a long name is
 * cut to one line instead of pushing the mark out.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  icon: { width: 18, height: 18, borderRadius: corner.round },
  name: { ...texts.name, flex: 1 },
  dot: { width: 8, height: 8, borderRadius: corner.round, backgroundColor: colors.negative },
  live: texts.label,
});
