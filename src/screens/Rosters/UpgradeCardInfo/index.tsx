/*
 * Draws a help page about roster levels: the questions with their answers, then the bonus range of
 * each level beside its notches. All content comes from the constants below, where the English
 * texts accompany the translation keys. Nothing is loaded, and the only value from the device is
 * the bottom inset.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/**
 * `titleKey` is also the React key of its block, so it must be unique in this list. `as const`
 * keeps the translation keys as literal types instead of widening them to string.
 */
const QUESTIONS = [
  {
    titleKey: 'rosters_whatIsRosterLevelQuestion',
    title: 'What is the roster level?',
    answerKey: 'rosters_whatIsRosterLevelAnswer',
    answer:
      'Along with its two-digit overall rating, every roster has a level from 1 to 5. It decides which rosters you face: higher levels unlock the prestige PVE circuits and stronger PVP opponents, both with better prizes.',
  },
  {
    titleKey: 'rosters_howToIncreaseRosterLvlQuestion',
    title: 'How do I increase my Roster Level?',
    answerKey: 'rosters_howToIncreaseRosterLvlAnswer',
    answer:
      'Level up your cards. Each level adds a bonus based on the card’s tier. When the bonuses of all five cards reach the next threshold, your roster goes up a level. Low-tier cards, such as commons, can’t take you to the top levels.',
  },
  {
    titleKey: 'rosters_butWhyQuestion',
    title: 'But why?',
    answerKey: 'rosters_butWhyAnswer',
    answer:
      'It keeps matches close, even between very different rosters, and still rewards you for getting better cards and leveling them up.',
  },
] as const;

/** The sums of card bonuses that lead to the roster levels 1 to 5. */
const RANGES = [' 0% - 149%', ' 150% - 549%', ' 550% - 949%', ' 950% - 1149%', ' +1150%'];

/**
 * The inset is added to the page's own padding so that the last range can be scrolled clear of the
 * system area at the bottom. An inset of 34 makes the padding 34 larger than on the other sides.
 */
export default function UpgradeCardInfo() {
  const { bottom } = useSafeAreaInsets();
  // A range's position gives its level, so RANGES must stay in ascending order: place 0 is level
  // 1, with 0% to 149%, and place 4 is level 5, from 1150%. A sum of 549% is still level 2, and
  // 550% starts level 3. The range text serves as the key, so no two may be equal.
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space.page + bottom }]}>
      {QUESTIONS.map(({ titleKey, title, answerKey, answer }) => (
        <View key={titleKey} style={styles.question}>
          <TranslatedText role="heading" translationKey={titleKey} multiline style={texts.heading}>
            {title}
          </TranslatedText>
          <TranslatedText translationKey={answerKey} multiline style={texts.body}>
            {answer}
          </TranslatedText>
        </View>
      ))}
      <View style={styles.question}>
        <TranslatedText
          role="heading"
          translationKey="rosters_whatAreBonusReqQuestion"
          multiline
          style={texts.heading}
        >
          What are the bonus requirements?
        </TranslatedText>
        {RANGES.map((range, place) => (
          <View key={range} style={styles.range}>
            <RosterLevelNotches rosterLevel={place + 1} rating={0} size={22} />
            <Text style={texts.figure}>{range}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * `paddingBottom` from the component replaces `padding` on that side only.
 */
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.page },
  question: { gap: space.s },
  range: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
