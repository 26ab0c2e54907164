import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { PackTemplate } from '@/data/records';
import { openPackPage } from '@/routes/packs';
import { PackStoreImage } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { EventAction } from './EventAction';
import { slideStyles } from './slideStyles';

/** Takes the events' place when there are none. */
export function BestPack({ pack }: { pack: PackTemplate }) {
  return (
    <DebouncedButton
      accessibilityLabel={pack.name}
      onPress={() => openPackPage(pack.id, pack)}
      style={[slideStyles.slide, styles.slide]}
    >
      <View style={styles.pack}>
        <PackStoreImage packTemplate={pack} thumbnail />
      </View>
      <View style={slideStyles.words}>
        <View style={styles.bubble}>
          <TranslatedText translationKey="label_bestPack" style={styles.best}>
            BEST PACK
          </TranslatedText>
        </View>
        <Text numberOfLines={1} style={slideStyles.title}>
          {pack.name}
        </Text>
        <EventAction pack={pack} />
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  slide: { minHeight: 174, marginHorizontal: 20 },
  pack: { width: 100, paddingHorizontal: 6 },
  bubble: {
    alignSelf: 'flex-start',
    marginBottom: 6,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: colors.darkGreen,
  },
  best: { color: colors.white, fontSize: 8, ...fontNumberBold() },
});
