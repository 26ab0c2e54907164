import slashIcon from '@assets/images/icons/slash_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { GameMap } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  map: GameMap;
  ban?: 'own' | 'other';
  disabled: boolean;
  onPress: () => void;
}

const BANNED = { own: colors.darkPink, other: colors.inactive } as const;

export function MapTile({ map: { name, images }, ban, disabled, onPress }: Props) {
  return (
    <DebouncedButton
      accessibilityLabel={name}
      accessibilityState={{ selected: ban !== undefined, disabled }}
      disabled={disabled}
      // Short, so that users can quickly undo a wrong ban: their time may be limited.
      cooldown={300}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={[styles.image, ban && styles.banned]}>
        <PlatformImage
          source={imageSourceFromList(images, { name: 'background' })}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <PrintedText
        numberOfLines={1}
        style={[styles.name, ban && { color: colors.white, backgroundColor: BANNED[ban] }]}
      >
        {name}
      </PrintedText>
      {ban && (
        <View style={styles.middle}>
          <View style={[styles.badge, { backgroundColor: BANNED[ban] }]}>
            <PlatformImage
              source={slashIcon}
              tintColor={colors.white}
              contentFit="contain"
              style={styles.slash}
            />
          </View>
        </View>
      )}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  tile: { height: 100, margin: space.xs, borderRadius: corner.inner, overflow: 'hidden' },
  image: { ...StyleSheet.absoluteFill, backgroundColor: colors.midPurple },
  banned: { opacity: 0.4 },
  name: {
    ...texts.label,
    alignSelf: 'flex-start',
    maxWidth: '90%',
    paddingVertical: 3,
    paddingHorizontal: space.s,
    borderBottomRightRadius: corner.inner,
    overflow: 'hidden',
    color: colors.darkermorePurple,
    backgroundColor: colors.white,
  },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  slash: { width: 22, height: 22 },
});
