import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { getRosterOVRColor } from '@/components/rosters/rating';
import { Avatar } from '@/components/shell/Avatar';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import type { ChallengeSide } from './sides';

export function ChallengeSideRow({ side: { user, roster } }: { side: ChallengeSide }) {
  const ownId = useAppSelector(({ auth }) => auth.user?.id);
  const fontScale = useFontScale();
  if (!user || !roster) return <EmptySide />;
  return (
    <View style={styles.row}>
      <LinearGradient
        colors={[colors.darkPurple, getRosterOVRColor(roster.rating)]}
        start={{ x: 0.2, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[StyleSheet.absoluteFill, styles.gradient]}
      />
      <View>
        <Avatar path={user.avatar} size={AVATAR} />
        {user.circuit?.badge && (
          <View style={styles.rank}>
            <PlatformImage
              source={imageSource(user.circuit.badge, true)}
              contentFit="contain"
              style={styles.rankBadge}
            />
          </View>
        )}
      </View>
      <View style={styles.words}>
        <View style={[styles.names, { flexBasis: 100 * fontScale }]}>
          <Text numberOfLines={1} style={styles.name}>
            {user.id === ownId ? t('label_you', 'You') : user.username}
          </Text>
          <Text numberOfLines={1} style={styles.roster}>
            {roster.name}
          </Text>
        </View>
        <RosterLevelNotches rating={roster.rating} rosterLevel={roster.level} size={16} />
      </View>
      <RosterRatingBadge rating={roster.rating} rosterLevel={roster.level} size={34} fontSize={15} />
    </View>
  );
}

const EmptySide = () => (
  <View style={styles.row}>
    <View style={styles.emptyAvatar} />
    <TranslatedText translationKey="label_waitingForOpponent" style={[styles.roster, styles.names]}>
      Waiting for an opponent
    </TranslatedText>
  </View>
);

const AVATAR = 34;

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    backgroundColor: colors.darkPurple,
  },
  gradient: { opacity: 0.5 },
  rank: {
    position: 'absolute',
    left: -7,
    bottom: -5,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkestPurple,
  },
  rankBadge: { width: 15, height: 15 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.m },
  names: { flexGrow: 1, flexShrink: 1 },
  name: { ...texts.name, textAlign: 'left' },
  roster: { ...texts.note, textAlign: 'left' },
  emptyAvatar: {
    width: AVATAR,
    height: AVATAR,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.inactive,
    borderRadius: corner.round,
  },
});
