import packsIcon from '@assets/images/icons/packs_icon.png';
import wheelIcon from '@assets/images/icons/wheel_icon.png';
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CalendarEvent, PackTemplate } from '@/data/records';
import { PackStoreImage } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';

interface Props {
  event: Pick<CalendarEvent, 'type' | 'images'>;
  pack?: PackTemplate;
}

export function EventImage({ event, pack }: Props) {
  const source = imageSourceFromList(event.images, { name: 'item_image' });
  if (source?.uri) return <PlatformImage source={source} contentFit="contain" style={styles.image} />;
  if (pack) return <PackStoreImage packTemplate={pack} thumbnail />;
  return (
    <View style={[styles.image, styles.empty]}>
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
  image: { width: '100%', height: 150 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.inner,
    backgroundColor: colors.lightPurple,
  },
  sign: { width: 40, height: 40 },
});
