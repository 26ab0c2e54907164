import chevronIcon from '@assets/images/icons/chevron-right.png';
import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { percentageOf } from '@/data/format/percentageOf';
import type { UserCollection } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontLegendBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  entry: UserCollection;
  onPress: () => void;
}

/** A collection on its own banner, with what the user has of it. */
export function CollectionRow({ entry: { collection, count = 0, total = 0 }, onPress }: Props) {
  return (
    <DebouncedButton onPress={onPress} style={styles.row}>
      <PlatformImage
        source={imageSourceFromList(collection.images, { name: 'banner' })}
        contentFit="cover"
        style={styles.banner}
      />
      <CompletionCircle percentage={percentageOf(count, total)} size={44} width={3} fontSize={11} />
      <View style={styles.words}>
        <Text style={collection.zuq ? styles.partnersName : styles.name}>{collection.name}</Text>
        <Text style={styles.progress}>{`${count}/${total} Collected`}</Text>
      </View>
      <PlatformImage source={chevronIcon} contentFit="contain" style={styles.chevron} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginBottom: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.l,
    overflow: 'hidden',
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  banner: { ...StyleSheet.absoluteFill, opacity: 0.15 },
  words: { flex: 1 },
  name: { ...texts.section, textTransform: 'uppercase' },
  partnersName: { ...fontLegendBold(), color: colors.white, fontSize: 22, lineHeight: 26 },
  progress: { ...texts.note, textTransform: 'uppercase' },
  chevron: { width: 18, height: 18, tintColor: colors.inactive },
});
