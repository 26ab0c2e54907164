import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PillButton, PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { LeaderboardListEntry, OwnUser } from '@/data/records';
import { openOwnStats, openUserProfile } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { standingOf } from './standing';

interface Props {
  /** The Home tab's first screen. The leaderboards are pushed onto its stack. */
  componentId: string;
  user: OwnUser;
  entry: LeaderboardListEntry;
  /** Absent until they have loaded. */
  counts?: { followers: number; following: number };
}

export function LeaderboardSummary({ componentId, user, entry, counts }: Props) {
  const standing = standingOf(entry);
  return (
    <Panel style={styles.card}>
      <DebouncedButton
        accessibilityLabel={t('label_my-profile', 'My Profile')}
        onPress={() => openUserProfile(user.id)}
        style={styles.profile}
      >
        <View style={styles.tab}>
          <PlatformImage source={imageSource(user.avatar)} contentFit="cover" style={styles.avatar} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            {user.username}
          </Text>
          <PillLabel
            look="primary"
            label="My Profile"
            translationKey="label_my-profile"
            style={styles.profilePill}
          />
        </View>
      </DebouncedButton>
      {counts && (
        <View style={styles.counts}>
          <Count value={counts.followers} translationKey="label_followers" label="Followers" />
          <Count value={counts.following} translationKey="label_following" label="Following" />
        </View>
      )}
      <View style={styles.figures}>
        <Figure value={standing.rank} translationKey="label_rank" label="RANK" />
        <Figure value={standing.progress} translationKey="label_progress" label="PROGRESS" />
        <Figure value={standing.items} translationKey="label_items" label="ITEMS" />
        <Figure value={standing.score} translationKey="label_score" label="SCORE" />
      </View>
      <PillButton
        look="primary"
        size="small"
        label="MY LEADERBOARDS"
        translationKey="label_my-leaderboards"
        onPress={() => openOwnStats(componentId)}
        style={styles.button}
      />
    </Panel>
  );
}

interface LabeledValue {
  value: string | number;
  translationKey: string;
  label: string;
}

const Count = ({ value, translationKey, label }: LabeledValue) => (
  <View style={styles.count}>
    <Text style={styles.countValue}>{value}</Text>
    <TranslatedText translationKey={translationKey} style={styles.countLabel}>
      {label}
    </TranslatedText>
  </View>
);

/** Ignores the phone's font size, so that four of these usually fit side by side on a small phone. */
const Figure = ({ value, translationKey, label }: LabeledValue) => (
  <View style={styles.figure}>
    <TranslatedText translationKey={translationKey} allowFontScaling={false} style={texts.label}>
      {label}
    </TranslatedText>
    <PrintedText style={styles.figureValue}>{value}</PrintedText>
  </View>
);

const AVATAR_OVERHANG = 55;

const styles = StyleSheet.create({
  card: { marginTop: AVATAR_OVERHANG, marginHorizontal: space.page, padding: 0, paddingBottom: space.page },
  profile: { flexDirection: 'row' },
  tab: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -AVATAR_OVERHANG,
    borderTopLeftRadius: corner.card,
    borderTopRightRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  avatar: { width: 80, height: 80, borderRadius: corner.inner },
  words: { flex: 1, alignItems: 'flex-start', gap: 2, paddingTop: space.s, paddingRight: space.m },
  name: { ...fontNumberBold(), color: colors.white, fontSize: 16, lineHeight: 22 },
  profilePill: { minHeight: 20, paddingHorizontal: space.s, paddingVertical: 0 },
  // Above the panel, next to the avatar, which sticks out at the top.
  counts: {
    position: 'absolute',
    right: 0,
    bottom: '100%',
    left: 100 + space.xs,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    marginBottom: space.s,
    gap: space.xs,
  },
  count: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  countValue: { ...texts.note, color: colors.white },
  countLabel: { ...texts.note, flexShrink: 1 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.s,
    marginTop: space.m,
    marginHorizontal: space.m,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderTopColor: colors.darkPurple,
  },
  figure: { flexGrow: 1, alignItems: 'center' },
  figureValue: { ...fontNumberBold(), fontSize: 14, lineHeight: 18, color: colors.white },
  button: { minHeight: 30, marginHorizontal: space.page },
});
