/*
 * Lays out one unwatched match as a card: the opponent on top, the banned maps of both sides in
 * the middle and the buttons at the bottom. It holds no state, and the caller supplies both the
 * width and what the buttons do.
 */
import { StyleSheet, View } from 'react-native';
import type { Challenge } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { BannedMaps } from '../challenges/BannedMaps';
import { type ChallengeAction, ChallengeFooter } from '../challenges/ChallengeFooter';
import { ChallengeSideRow } from '../challenges/ChallengeSideRow';
import { challengedOf } from '../challenges/sides';

interface Props {
  challenge: Challenge;
  /**
   * The strip also derives its snap interval from this width, so the card must keep to it exactly.
   */
  width: number;
  actions: readonly ChallengeAction[];
}

/** A match that the user hasn't watched yet. Shows the opponent, but not who has won. */
export function ActiveChallengeCard({ challenge, width, actions }: Props) {
  // The challenged side counts as the opponent, so the user is taken to be `user1`, whose bans
  // appear on the right.
  const opponent = challengedOf(challenge);
  return (
    <View style={[styles.card, { width }]}>
      <ChallengeSideRow side={opponent} />
      <View style={styles.bans}>
        <BannedMaps ids={opponent.bannedMapIds} />
        <TranslatedText translationKey="label_mapBans" style={styles.label}>
          MAP BANS
        </TranslatedText>
        <BannedMaps ids={challenge.user1BannedMapIds ?? []} isRight />
      </View>
      <ChallengeFooter challenge={challenge} actions={actions} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: corner.card, backgroundColor: colors.lightPurple },
  label: { ...texts.label, flexShrink: 0 },
  bans: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingTop: space.s,
    paddingHorizontal: space.m,
  },
});
