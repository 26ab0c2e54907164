import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import type { Challenge } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { BannedMaps } from './BannedMaps';
import { type ChallengeAction, ChallengeFooter } from './ChallengeFooter';
import { ChallengeSideRow } from './ChallengeSideRow';
import { sidesOf } from './sides';

interface Props {
  challenge: Challenge;
  actions: readonly ChallengeAction[];
}

export function ChallengeCard({ challenge, actions }: Props) {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [top, bottom] = sidesOf(challenge, userId);
  const isPlayed = Boolean(challenge.gameId);
  const isWon = challenge.winnerUserId === userId;
  const color = isPlayed && !isWon ? colors.darkPink : colors.darkGreen;
  return (
    <View style={styles.card}>
      <ChallengeSideRow side={top} />
      <View style={styles.middle}>
        <BannedMaps ids={top.bannedMapIds} />
        <View style={styles.versus}>
          {isPlayed && (
            <TranslatedText
              translationKey={isWon ? 'label_victory' : 'label_defeat'}
              style={[styles.result, { color }]}
            >
              {isWon ? 'Victory' : 'Defeat'}
            </TranslatedText>
          )}
          <View>
            <View style={[styles.slant, { backgroundColor: color }]} />
            <PrintedText style={styles.vs}>VS</PrintedText>
          </View>
        </View>
        <BannedMaps ids={bottom.bannedMapIds} isRight />
      </View>
      <ChallengeSideRow side={bottom} />
      <ChallengeFooter challenge={challenge} actions={actions} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: corner.card, backgroundColor: colors.lightPurple },
  middle: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
  },
  versus: { alignItems: 'center' },
  result: { ...texts.label, flexShrink: 0, ...fontWeightBlack() },
  slant: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '50%',
    width: 4,
    marginLeft: -2,
    transform: [{ rotate: '20deg' }],
  },
  vs: { ...fontWeightBlack(), fontSize: 20, lineHeight: 26, color: colors.white },
});
