import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { NextMatchCard } from './NextMatchCard';
import { PvpCard } from './PvpCard';
import { RostersTile } from './RostersTile';
import { useNextMatch } from './useNextMatch';

export function NextGameButton() {
  const { width } = useWindowDimensions();
  const { match, isLoading, failure, retry } = useNextMatch();
  if (match) {
    return (
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        <NextMatchCard match={match} width={width / 1.4} />
        <RostersTile width={width / 2.75} />
      </ScrollView>
    );
  }
  if (!isLoading && !failure) return <PvpCard />;
  return (
    <View style={styles.box}>
      {isLoading ? <Loader message="Fetching Zarn Data" /> : <LoadFailure reason={failure} onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.m, paddingHorizontal: space.page },
  box: {
    height: 180,
    marginHorizontal: space.page,
    borderRadius: corner.card,
    backgroundColor: colors.darkPurple,
  },
});
