/*
 * Draws one pressable row for a collection: a faint banner behind, a circle showing how much has
 * been collected, the name above the counts, and a chevron. It keeps no state, since the parent
 * passes in both the entry and the action for a press.
 */
import { StyleSheet, View } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { imageSourceFromList } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { percentageOf } from '@/data/format/percentageOf';
import type { UserCollection } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontLegendBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  entry: UserCollection;
  onPress: () => void;
}

/**
 * Counts that are undefined are read as 0, so a collection without them shows "0/0 Collected".
 * With a count of 3 and a total of 12, the text is "3/12 Collected", and the circle gets its
 * percentage from the same two numbers.
 */
export function CollectionRow({ entry: { collection, count = 0, total = 0 }, onPress }: Props) {
  return (
    <Panel onPress={onPress} style={styles.row}>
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
      <Chevron style={styles.chevron} />
    </Panel>
  );
}

/**
 * The banner is taken out of the layout and is the first child, so the circle and the words are
 * painted over it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 76, marginBottom: space.s },
  banner: { ...StyleSheet.absoluteFill, opacity: 0.15 },
  words: { flex: 1 },
  name: { ...texts.section, textTransform: 'uppercase' },
  partnersName: { ...fontLegendBold(), color: colors.white, fontSize: 22, lineHeight: 26 },
  progress: { ...texts.note, textTransform: 'uppercase' },
  chevron: { width: 18, height: 18 },
});
