import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { LeaderboardListEntry, OwnUser } from '@/data/records';
import { openOwnStats, openUserProfile } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold, fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { standingOf } from './standing';

interface Props {
  /** The Home tab's root, on whose stack the leaderboards are pushed. */
  componentId: string;
  user: OwnUser;
  entry: LeaderboardListEntry;
  /** Absent while they are being read. */
  counts?: { followers: number; following: number };
}

export function LeaderboardSummary({ componentId, user, entry, counts }: Props) {
  const standing = standingOf(entry);
  return (
    <View style={styles.card}>
      <TouchableOpacity
        accessibilityRole="button"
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
          <View style={styles.profilePill}>
            <TranslatedText translationKey="label_my-profile" style={styles.profileLabel}>
              My Profile
            </TranslatedText>
          </View>
        </View>
      </TouchableOpacity>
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
    </View>
  );
}

interface LabelledValue {
  value: string | number;
  translationKey: string;
  label: string;
}

const Count = ({ value, translationKey, label }: LabelledValue) => (
  <View style={styles.count}>
    <Text style={styles.countValue}>{value}</Text>
    <TranslatedText translationKey={translationKey} style={styles.countLabel}>
      {label}
    </TranslatedText>
  </View>
);

const Figure = ({ value, translationKey, label }: LabelledValue) => (
  <View style={styles.figure}>
    <TranslatedText translationKey={translationKey} style={styles.figureLabel}>
      {label}
    </TranslatedText>
    <Text style={styles.figureValue}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginTop: 55,
    marginBottom: 30,
    marginHorizontal: 20,
    paddingBottom: 20,
    borderRadius: 8,
    backgroundColor: colors.midPurple,
  },
  profile: { flexDirection: 'row' },
  tab: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -55,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: colors.midPurple,
  },
  avatar: { width: 80, height: 80, borderRadius: 8 },
  words: { flex: 1, alignItems: 'flex-start', paddingTop: 10, paddingRight: 12 },
  name: { color: colors.white, fontSize: 16, ...fontNumberBold() },
  profilePill: {
    marginTop: 2,
    marginBottom: 12,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colors.darkPink,
  },
  profileLabel: { color: colors.white, fontSize: 9, ...fontWeightSemiBold() },
  counts: { position: 'absolute', top: -30, right: 0, flexDirection: 'row', gap: 6 },
  count: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: colors.midPurple,
  },
  countValue: { color: colors.white, fontSize: 10, ...fontWeightBold() },
  countLabel: { fontSize: 10 },
  figures: {
    flexDirection: 'row',
    marginHorizontal: 12,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderTopColor: colors.darkPurple,
  },
  figure: { flex: 1, alignItems: 'center' },
  figureLabel: { fontSize: 9, ...fontWeightSemiBold() },
  figureValue: { marginTop: 2, color: colors.white, fontSize: 14, ...fontNumberBold() },
  button: { minHeight: 30, marginHorizontal: 20 },
});
