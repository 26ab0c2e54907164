import { StyleSheet, View } from 'react-native';
import { FallingArrow } from '@/components/shell/shortcuts/FallingArrow';
import { useWaitingChallenges } from '@/components/shell/shortcuts/useWaitingChallenges';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { openPvpChallenges } from '@/routes/game';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

/** The badge counts matches to watch and challenges to answer. */
export function ChallengesButton() {
  const count = useWaitingChallenges();
  const hasChallenges = count > 0;
  return (
    <DebouncedButton
      accessibilityLabel={`${t('button_challenges', 'CHALLENGES')}: ${count}`}
      hitSlop={space.s}
      onPress={() => openPvpChallenges()}
      style={[styles.button, hasChallenges && { backgroundColor: colors.darkGreen40 }]}
    >
      <View style={[styles.badge, hasChallenges && { backgroundColor: colors.darkGreen }]}>
        {hasChallenges && <FallingArrow size={8} color={colors.lightGreen} />}
        <Text style={styles.count}>{count}</Text>
      </View>
      <TranslatedText
        translationKey="button_challenges"
        style={[styles.label, hasChallenges && { color: colors.white }]}
      >
        CHALLENGES
      </TranslatedText>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingLeft: space.xs,
    paddingRight: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.lightestPurple,
  },
  badge: {
    minHeight: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  count: { fontFamily: 'Russo One', fontSize: 12, color: colors.white },
  label: { ...fontNumberBold(), fontSize: 11, color: colors.inactive },
});
