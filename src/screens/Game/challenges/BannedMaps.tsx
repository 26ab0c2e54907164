import slashIcon from '@assets/images/icons/slash_icon.png';
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { useMaps } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';

interface Props {
  ids: readonly number[];
  isRight?: boolean;
}

/** Maps that haven't loaded are left out. */
export function BannedMaps({ ids, isRight = false }: Props) {
  const { data: maps = [] } = useMaps(useCategoryId());
  const banned = ids.flatMap((id) => maps.filter((map) => map.id === id));
  return (
    <View style={[styles.maps, isRight && styles.right]}>
      {banned.map(({ id, name, images }) => (
        <View key={id} accessible role="img" accessibilityLabel={name} style={styles.item}>
          <PlatformImage
            source={imageSourceFromList(images, { name: 'background' }, true)}
            contentFit="cover"
            style={styles.map}
          />
          <View style={[styles.mark, isRight ? styles.markLeft : styles.markRight]}>
            <PlatformImage
              source={slashIcon}
              tintColor={colors.darkPink}
              contentFit="contain"
              style={styles.slash}
            />
          </View>
        </View>
      ))}
    </View>
  );
}

const HEIGHT = 24;
const MARK = 16;

const styles = StyleSheet.create({
  // Leaves room for the last map's mark, which sticks out on the right.
  maps: { flex: 1, flexDirection: 'row', gap: space.m, paddingRight: MARK / 2 },
  right: { justifyContent: 'flex-end', paddingRight: 0, paddingLeft: MARK / 2 },
  item: { width: HEIGHT * 1.8, flexShrink: 1 },
  map: {
    height: HEIGHT,
    borderRadius: corner.badge,
    backgroundColor: colors.lightestPurple,
  },
  mark: {
    position: 'absolute',
    top: (HEIGHT - MARK) / 2,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  markRight: { right: -MARK / 2 },
  markLeft: { left: -MARK / 2 },
  slash: { width: 12, height: 12 },
});
