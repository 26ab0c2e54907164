import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { cardTemplateIdsOf, itemsOf, scoreOf } from '@/components/reveal/items';
import { fadeInUpward } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { useCardTemplates } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { CraftPrize } from './CraftPrize';
import { ScoreLine } from './ScoreLine';
import { CraftFooter, PackFooter } from './SummaryFooter';
import { SummaryTable } from './SummaryTable';

/** On short screens, the pack's image is smaller, to leave space for the items. */
const packHeight = (windowHeight: number) => Math.min(250, Math.max(100, windowHeight - 480));

export default function OpenPackStatistics({
  componentId,
  packTemplate,
  cards,
  stickers,
  slot,
  craftPrize,
}: ShownScreenProps<'nuvra.packs.screens.OpenPackStatistics'>) {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const ids = cardTemplateIdsOf(cards);
  const { data: templates, isLoading } = useCardTemplates(ids);
  if (ids.length > 0 && isLoading) return <Loader />;

  const items = itemsOf({ cards, stickers });
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: space.page + top }]}>
        <Animated.View entering={fadeInUpward(250, 250)}>
          <TranslatedText
            translationKey={slot ? 'screenTitle_craftingSummary' : 'screenTitle_packSummary'}
            role="heading"
            multiline
            style={styles.title}
          >
            {slot ? 'Crafting Summary' : 'Pack Summary'}
          </TranslatedText>
        </Animated.View>
        <Animated.View entering={fadeInUpward(250, 500)} style={styles.image}>
          {slot && craftPrize ? (
            <CraftPrize prize={craftPrize} templates={templates} />
          ) : (
            <View style={{ height: packHeight(height) }}>
              <PackTemplateImage packTemplate={packTemplate} thumbnail />
            </View>
          )}
        </Animated.View>
        <Animated.View entering={fadeInUpward(250, 750)}>
          <ScoreLine score={scoreOf(items)} />
        </Animated.View>
        <Animated.View entering={fadeInUpward(250, 1000)}>
          {slot && (
            <Text style={[styles.theme, { color: slot.plan?.theme?.color }]}>{slot.plan?.theme?.name}</Text>
          )}
          <Text style={styles.name}>
            {slot ? slot.plan?.name || t('label_craftingSlot', 'Crafting Slot') : packTemplate?.name}
          </Text>
        </Animated.View>
        <Animated.View entering={fadeInUpward(250, 1250)}>
          <SummaryTable items={items} templates={templates} />
        </Animated.View>
      </ScrollView>
      {packTemplate && !slot ? (
        <PackFooter componentId={componentId} packTemplate={packTemplate} />
      ) : (
        <CraftFooter />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { paddingHorizontal: space.page, paddingBottom: space.page },
  title: { ...texts.title, textAlign: 'center' },
  image: { alignItems: 'center', marginVertical: space.l },
  theme: { ...texts.button, marginTop: space.s, textAlign: 'center', textTransform: 'uppercase' },
  name: { ...texts.name, marginTop: space.xs, marginBottom: space.page, textAlign: 'center' },
});
