import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import { seasonOf } from '@/data/format/seasons';
import type { CardTemplate } from '@/data/records';
import { openSelectSeason } from '@/routes/nav';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/** Only cards of the app's season can be chosen by hand. */
export function useIsOtherSeason({ season }: CardTemplate): boolean {
  const chosen = seasonOf(useAppSelector(({ app }) => app.season));
  return chosen !== undefined && chosen.id !== seasonOf(season).id;
}

/** Stands where the cards would be, with the way to see them. */
export const OtherSeason = ({ template }: { template: CardTemplate }) => (
  <View style={styles.box}>
    <Text style={styles.season}>{seasonOf(template.season).name}</Text>
    <TranslatedText translationKey="label_cardsOfOtherSeason" multiline style={styles.text}>
      These cards belong to another season than the one you have chosen. Change the season to pick them by
      hand.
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
