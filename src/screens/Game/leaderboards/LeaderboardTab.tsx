import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeaderboardPage } from '@/components/leaderboards/LeaderboardPage';
import { useRunAt } from '@/components/ui/useRunAt';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { columns } from './columns';
import type { BoardName, Leaderboards } from './createLeaderboards';
import { GameLeaderboardRow } from './GameLeaderboardRow';
import { OwnRow } from './OwnRow';
import { useOwnRow } from './useOwnRow';

interface Props {
  boards: Leaderboards;
  name: BoardName;
  children: ReactNode;
}

export function LeaderboardTab({ boards, name, children }: Props) {
  const entries = useSliceList(boards.listOf(name));
  const { own, reloadOwn } = useOwnRow(boards, name);
  useRunAt([useAppSelector(boards.readResetTime(name.period))], entries.reload);

  const reload = () => {
    entries.reload();
    reloadOwn();
  };

  return (
    <LeaderboardPage
      {...entries}
      reload={reload}
      renderRow={(entry) => <GameLeaderboardRow entry={entry} />}
      own={<OwnRow own={own} />}
      ownStyle={styles.own}
    >
      {children}
      <Headings />
    </LeaderboardPage>
  );
}

const Headings = () => (
  <View style={styles.headings}>
    <TranslatedText translationKey="label_user" style={[texts.label, styles.user]}>
      USER
    </TranslatedText>
    <TranslatedText
      translationKey="label_playedFirstLetter"
      allowFontScaling={false}
      style={[texts.label, columns.count]}
    >
      P
    </TranslatedText>
    <TranslatedText
      translationKey="label_wonFirstLetter"
      allowFontScaling={false}
      style={[texts.label, columns.count]}
    >
      W
    </TranslatedText>
    <TranslatedText
      translationKey="label_lostFirstLetter"
      allowFontScaling={false}
      style={[texts.label, columns.count]}
    >
      L
    </TranslatedText>
    <TranslatedText
      translationKey="label_score"
      allowFontScaling={false}
      style={[texts.label, columns.score]}
    >
      SCORE
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  headings: {
    flexDirection: 'row',
    gap: 2,
    paddingVertical: space.s,
    paddingHorizontal: space.m + space.m,
  },
  // Aligns this heading with the names, which come after the rank and the avatar.
  user: { flex: 1, marginLeft: 66, textAlign: 'left' },
  own: { paddingHorizontal: space.page, backgroundColor: colors.lightestPurple },
});
