import packsIcon from '@assets/images/icons/packs_icon.png';
import wheelIcon from '@assets/images/icons/wheel_icon.png';
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CalendarEvent, PackTemplate } from '@/data/records';
import { PackStoreImage } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';

interface Props {
  event: Pick<CalendarEvent, 'type' | 'images'>;
  pack?: PackTemplate;
}

/** The event's own picture, else its pack's, else a sign of its kind. */
export function EventPicture({ event, pack }: Props) {
  const source = imageSourceFromList(event.images, { name: 'item_image' });
  if (source?.uri) return <PlatformImage source={source} contentFit="contain" style={styles.picture} />;
  if (pack) {
    return (
      <View style={styles.pack}>
        <PackStoreImage packTemplate={pack} thumbnail />
      </View>
    );
  }
  return (
    <View style={[styles.picture, styles.empty]}>
      <PlatformImage
        source={event.type === 'spinner' ? wheelIcon : packsIcon}
        contentFit="contain"
        tintColor={colors.inactive}
        style={styles.sign}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // On a small phone the words need the room more.
  picture: { width: 100, maxWidth: '44%', height: 150 },
  pack: { width: 100, maxWidth: '44%', paddingHorizontal: 6 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightPurple,
  },
  sign: { width: 40, height: 40 },
});
