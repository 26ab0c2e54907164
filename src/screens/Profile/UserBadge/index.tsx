/*
 * Shows one badge in large, with its name, its description and the dates on which it was obtained.
 * The screen receives an array of entries for the same badge: the first supplies the texts, and
 * those with an `id` supply the dates. The front of the flip card gets the whole array, the back
 * just the first entry, mirrored. The badge spins in once when the screen appears.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FlipCard } from '@/components/ui/FlipCard';
import { Panel } from '@/components/ui/Panel';
import type { ShownScreenProps } from '@/navigation/types';
import { formatDate } from '@/platform/dates';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { BadgeIcon } from '../BadgeIcon';
import type { BadgeEntries } from '../badges';

export default function UserBadge({ badges }: ShownScreenProps<'nuvra.profile.screens.UserBadge'>) {
  const { bottom } = useSafeAreaInsets();
  const size = 0.7 * useWindowDimensions().width;
  const [badge] = badges;
  // Stands after the hooks, which have to run in the same order on each render. It also ensures
  // that the array cast to `BadgeEntries` below has a first entry.
  if (!badge) return null;
  // An entry without an `id` describes the badge but wasn't earned. Two entries with ids give two
  // date lines, keyed by those ids; none gives the "not earned" text.
  const earned = badges.filter(({ id }) => id !== undefined);
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space.xl + bottom }]}>
      <Text role="heading" style={styles.name}>
        {badge.name}
      </Text>
      <Animated.View style={spinIn}>
        <FlipCard
          front={<BadgeIcon badge={badges as BadgeEntries} size={size} isLarge />}
          back={
            <View style={styles.mirrored}>
              <BadgeIcon badge={[badge]} size={size} isLarge />
            </View>
          }
        />
      </Animated.View>
      <Text style={styles.description}>{badge.description}</Text>
      <Panel style={styles.panel}>
        {earned.length > 0 ? (
          <>
            <TranslatedText translationKey="label_dateObtained" style={texts.label}>
              Date Obtained
            </TranslatedText>
            {earned.map(({ id, created }) => (
              <Text key={id} style={texts.name}>
                {formatDate(created, 'MMMM D, YYYY - h:mm A')}
              </Text>
            ))}
          </>
        ) : (
          <TranslatedText translationKey="label_notEarnedBadge" multiline style={texts.label}>
            You have not earned this badge
          </TranslatedText>
        )}
      </Panel>
    </ScrollView>
  );
}

/**
 * One full turn while the badge fades in and grows from 30% to full size, finished after 200 +
 * 1000 ms. The fill mode applies the `from` state during the delay too; without it, the badge
 * would show at full size for 200 ms and then vanish to start the spin.
 */
const spinIn = {
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ perspective: 1300 }, { rotateY: '-360deg' }, { scale: 0.3 }] },
    to: { opacity: 1, transform: [{ perspective: 1300 }, { rotateY: '0deg' }, { scale: 1 }] },
  }),
  animationDuration: 1000,
  animationDelay: 200,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl, padding: space.page },
  name: { ...texts.heading, textAlign: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
  description: { ...texts.name, textAlign: 'center' },
  panel: { alignSelf: 'stretch', alignItems: 'center', gap: space.s },
});
