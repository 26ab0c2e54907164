/*
 * Draws the top of a profile: a band with the country's flag or a gradient, the avatar overlapping
 * its lower edge, the circuit badge, the name and the circuit stage. A "Follows you" note appears
 * if the user is in the follower list in the store. The header dispatches a fetch of that list
 * when it mounts and reads it through a selector, so the note can appear after the first render.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { flagOf } from '@/components/cards/faces/flag';
import { Avatar } from '@/components/shell/Avatar';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ProfileUser } from '@/data/records';
import { fetchFollowing } from '@/screens/Nav/shared';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

export function ProfileHeader({ user }: { user: ProfileUser }) {
  // `country` and `circuit` may be missing. Without a country the gradient fills the band; without
  // a circuit the stage stays blank and `imageSource` receives undefined.
  const { username, avatar, country, circuit } = user;
  // The effect below puts `void` before its dispatch because React would take a returned value for
  // a cleanup function.
  const dispatch = useAppDispatch();
  // Read from the search state, not kept by this header. As long as there is no list, the note is
  // simply left out.
  const followers = useAppSelector(({ screens }) => screens.nav.Search.followers);
  // The owner of this profile may have started following the user since the followers were loaded.
  useEffect(() => void dispatch(fetchFollowing('followers')), [dispatch]);
  return (
    <View style={styles.header}>
      <View style={styles.band}>
        {country ? (
          <PlatformImage source={flagOf(country)} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <LinearGradient
            colors={[colors.midPurpleHighlight, colors.pinkBack]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        )}
        <LinearGradient colors={[colors.darkPurple25, colors.darkerPurple]} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.ring}>
        <Avatar path={avatar} size={AVATAR} />
      </View>
      <View style={styles.rank}>
        <PlatformImage source={imageSource(circuit?.badge)} contentFit="contain" style={styles.rankBadge} />
      </View>
      <View style={styles.nameLine}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {username}
        </Text>
        <VerifiedBadge user={user} iconSize={16} />
      </View>
      <Text style={texts.label}>{circuit?.stage}</Text>
      {followers?.some(({ id }) => id === user.id) && (
        <TranslatedText translationKey="label_followsYou" style={styles.followsYou}>
          Follows you
        </TranslatedText>
      )}
    </View>
  );
}

/**
 * The band is positioned absolutely and takes no room in the layout, so the header's top padding
 * has to place the avatar against it.
 */
const BAND = 220;
const AVATAR = 120;
/**
 * Padding around the avatar, in the same colour in which the band's lower gradient ends. It counts
 * towards the avatar's position, so `paddingTop` subtracts it.
 */
const RING = 8;

/**
 * The top padding is 220 - 120 - 8 + 24 = 116. The avatar then ends at 116 + 8 + 120 = 244, which
 * is 24 points below the band, whatever the three constants are. The negative margin of `rank`
 * pulls the circuit badge up over the ring. `flexShrink` lets a long name be cut off so that the
 * verified badge beside it keeps its place.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: BAND - AVATAR - RING + 24 },
  band: { position: 'absolute', top: 0, right: 0, left: 0, height: BAND },
  ring: { padding: RING, borderRadius: corner.round, backgroundColor: colors.darkerPurple },
  rank: {
    marginTop: -30,
    padding: 6,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  rankBadge: { width: 28, height: 28 },
  nameLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    maxWidth: '100%',
    marginTop: space.s,
    paddingHorizontal: space.page,
  },
  name: { ...texts.largeFigure, flexShrink: 1 },
  followsYou: {
    ...texts.note,
    color: colors.transwhite70,
    marginTop: space.s,
    paddingHorizontal: space.m,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.lighterPurple,
  },
});
