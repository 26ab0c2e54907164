import rankIcon from '@assets/images/icons/rank_icon.png';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import type { GameLeaderboardEntry } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { figuresOf } from './figures';

export function OwnRow({ own }: { own: GameLeaderboardEntry | null | undefined }) {
  const avatar = useAppSelector(({ auth }) => auth.user?.avatar);
  const { rank, games, won, lost, score } = figuresOf(own);
  return (
    <View style={styles.row}>
      <Avatar path={avatar} size={36} />
      <PlatformImage source={rankIcon} tintColor={colors.darkGreen} style={styles.icon} />
      <Text style={styles.rank}>{rank}</Text>
      <Figure translationKey="label_played" label="PLAYED" value={games} />
      <Figure translationKey="label_won" label="WON" value={won} />
      <Figure translationKey="label_lost" label="LOST" value={lost} />
      <Figure translationKey="label_score" label="SCORE" value={score} />
    </View>
  );
}

const Figure = (props: { translationKey: string; label: string; value: string }) => (
  <View style={styles.figure}>
    <TranslatedText translationKey={props.translationKey} allowFontScaling={false} style={styles.label}>
      {props.label}
    </TranslatedText>
    <Text style={styles.value}>{props.value}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  icon: { width: 14, height: 14 },
  rank: { ...texts.largeFigure, fontFamily: 'Russo One' },
  // Not equally wide: small phones have no space to spare.
  figure: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' },
  label: texts.label,
  value: { ...texts.figure, fontFamily: 'Russo One' },
});
