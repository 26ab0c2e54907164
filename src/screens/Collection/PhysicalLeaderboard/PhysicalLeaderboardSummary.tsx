import chevronIcon from '@assets/images/icons/chevron-right.png';
import rankIcon from '@assets/images/icons/rank_icon.png';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Spinner } from '@/components/ui/Spinner';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { openPhysicalLeaderboard } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { figuresOf } from './figures';
import { currentBoard, fetchPhysicalUserLeaderboard, readBoard } from './slice';

/** Where the signed-in user stands among the holders of physical collections; leads to the whole board. */
export function PhysicalLeaderboardSummary() {
  const dispatch = useAppDispatch();
  const board = useAppSelector(currentBoard);
  const { userLeaderboard: own } = useAppSelector(readBoard);
  const hasFailed = useAppSelector(({ screens }) => {
    const { loading, validationMessage } = screens.collection.PhysicalLeaderboard;
    return loading === 0 && validationMessage !== undefined;
  });

  useEffect(() => {
    dispatch(fetchPhysicalUserLeaderboard());
  }, [dispatch, board]);

  if (own === undefined && !hasFailed) {
    return (
      <View style={styles.row}>
        <Spinner size={16} color={colors.lighterPurple} />
      </View>
    );
  }
  const { rank, items, score } = figuresOf(own);
  return (
    <Animated.View entering={FadeIn}>
      <DebouncedButton onPress={openPhysicalLeaderboard} style={styles.row}>
        {own === undefined ? (
          <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.failure}>
            This could not be loaded.
          </TranslatedText>
        ) : (
          <>
            <Figure label="Rank" value={rank}>
              <PlatformImage source={rankIcon} contentFit="contain" style={styles.rankIcon} />
            </Figure>
            <Figure label="Items" value={items} />
            <Figure label="Score" value={score} />
          </>
        )}
        <View style={styles.more}>
          <PlatformImage source={chevronIcon} contentFit="contain" style={styles.chevron} />
        </View>
      </DebouncedButton>
    </Animated.View>
  );
}

const Figure = ({ label, value, children }: { label: string; value: string; children?: ReactNode }) => (
  <View style={styles.figure}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.value}>
      {children}
      <Text style={styles.number}>{value}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: corner.card,
    backgroundColor: colors.darkPurple,
  },
  failure: { ...texts.body, flex: 1 },
  figure: { flex: 1 },
  label: texts.label,
  value: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  rankIcon: { width: 12, height: 12, tintColor: colors.darkGreen },
  number: texts.figure,
  more: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  chevron: { width: 12, height: 12, tintColor: colors.inactive },
});
