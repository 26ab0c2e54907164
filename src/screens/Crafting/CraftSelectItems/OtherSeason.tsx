import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { seasonOf } from '@/data/format/seasons';
import { useCardTemplates } from '@/data/queryHooks';
import type { Season } from '@/data/records';
import { openSelectSeason } from '@/routes/nav';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * Returns a card template's season if another season is chosen in the app. Users can only pick cards of the chosen
 * season.
 */
export function useOtherSeason(cardTemplateId: number): Season | undefined {
  const chosen = seasonOf(useAppSelector(({ app }) => app.season));
  const { data: [template] = [] } = useCardTemplates([cardTemplateId]);
  const season = seasonOf(template?.properties.season);
  return chosen && chosen.id !== season?.id ? season : undefined;
}

export const OtherSeason = ({ name }: { name: string }) => (
  <View style={styles.box}>
    <Text style={styles.season}>{name}</Text>
    <TranslatedText translationKey="label_cardsOfOtherSeason" multiline style={styles.text}>
      These cards are from another season. Change the season to pick them yourself.
    </TranslatedText>
    <PillButton
      label="CHANGE SEASON"
      translationKey="button_changeSeason"
      onPress={() => openSelectSeason()}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.page },
  season: texts.heading,
  text: { ...texts.body, textAlign: 'center' },
  button: { marginTop: space.s },
});
