/*
 * Draws the top of a collection's page: name and progress over a dimmed banner, and on request the
 * user's rating. The banner and the gradient are absolutely positioned and come first, so they
 * fill the header without adding to its height, and the text is painted over them. The count and
 * total behind the progress text also feed the completion circle, while the ranking gets the whole
 * record.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { percentageOf } from '@/data/format/percentageOf';
import type { UserCollection } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontLegendBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { CollectionRanking } from './CollectionRanking';

interface Props {
  userCollection: UserCollection;
  /**
   * Turns on both the completion circle and the ranking row. The count of collected items is shown
   * either way.
   */
  showRating?: boolean;
}

export function CollectionHeader({ userCollection, showRating = false }: Props) {
  // The top inset becomes padding inside the header, so the banner also covers the strip behind
  // the status bar while the text stays below it.
  const { top } = useSafeAreaInsets();
  // A record without figures is shown as 0/0.
  const { collection, count = 0, total = 0 } = userCollection;
  return (
    <View style={[styles.header, { paddingTop: top + space.s }]}>
      <PlatformImage
        source={imageSourceFromList(collection.images, { name: 'banner' })}
        contentFit="cover"
        style={styles.banner}
      />
      <LinearGradient colors={[colors.transparent, colors.darkerPurple]} style={StyleSheet.absoluteFill} />
      <View style={styles.row}>
        <View style={styles.words}>
          <Text
            role="heading"
            // This text is large already. With a much larger font, words would break.
            maxFontSizeMultiplier={1.15}
            style={collection.zuq ? styles.partnersName : texts.title}
          >
            {collection.name}
          </Text>
          <Text style={styles.progress}>{`${count}/${total} ${t('label_collected', 'Collected')}`}</Text>
        </View>
        {showRating && (
          <CompletionCircle percentage={percentageOf(count, total)} size={40} width={3} fontSize={10} />
        )}
      </View>
      {showRating && <CollectionRanking {...userCollection} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: space.m, paddingHorizontal: space.page, paddingBottom: space.l },
  banner: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  // On phones, right-to-left text would otherwise be at the other end of the row, not below the name.
  words: { flex: 1, alignItems: 'flex-start' },
  partnersName: { ...fontLegendBold(), color: colors.white, fontSize: 30, lineHeight: 36 },
  progress: { ...texts.note, textTransform: 'uppercase' },
});
