import { ScrollView, StyleSheet, View } from 'react-native';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

/** Unfinished: the panels are meant to show where to get the missing cards, but have no content yet. */
export default function CraftPlanIncomplete() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <TranslatedText role="heading" translationKey="label_incompleteRequirements" style={styles.title}>
        INCOMPLETE REQUIREMENTS
      </TranslatedText>
      <TranslatedText translationKey="label_missingForTargetCard" multiline style={styles.text}>
        Oops! It looks like you don’t have enough of the required cards to craft the target card.
      </TranslatedText>
      <SectionTitle title="Find in these packs" titleTranslationKey="label_findPacksForCraft" />
      <View style={styles.panel} />
      <SectionTitle title="Buy on the market" titleTranslationKey="label_buyOnMarket" />
      <View style={styles.panel} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.page },
  title: texts.heading,
  text: texts.body,
  panel: { height: 150, borderRadius: corner.card, backgroundColor: colors.darkerPurple },
});
