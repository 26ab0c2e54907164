/*
 * Shows the maps that suit the roster and those that don't, in two sections that scroll sideways.
 * `RosterMaps` joins the weights from the roster's stats with the map records and splits them by
 * sign. `MapShelf` then draws one group, with a percentage on each map's image, or `NotAvailable`
 * if the group is empty.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { wholePercent } from '@/data/format/wholePercent';
import type { GameMap, UltimateTeamRoster } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { NotAvailable } from './RosterStats';

interface WeightedMap {
  map: GameMap;
  /** How much better the roster is on this map. Negative if it is worse. */
  weight: number;
}

export function RosterMaps({
  stats,
  maps,
}: Pick<UltimateTeamRoster, 'stats'> & { maps: readonly GameMap[] }) {
  // Joins and filters in one pass: a weight whose map isn't in `maps` returns an empty array and
  // drops out. Without stats the list is empty, so both sections show N/A. The order of the stats
  // is kept.
  const weightedMaps = (stats?.maps ?? []).flatMap(({ mapId, weight }): WeightedMap[] => {
    const map = maps.find(({ id }) => id === mapId);
    return map ? [{ map, weight }] : [];
  });
  // A weight of exactly 0 counts as strong, so no map appears in both sections.
  const strong = weightedMaps.filter(({ weight }) => weight >= 0);
  const weak = weightedMaps.filter(({ weight }) => weight < 0);
  return (
    <>
      <PageSection title="STRONG MAPS" titleTranslationKey="label_strongMaps" isWide={strong.length > 0}>
        <MapShelf maps={strong} />
      </PageSection>
      <PageSection title="WEAK MAPS" titleTranslationKey="label_weakMaps" isWide={weak.length > 0}>
        <MapShelf maps={weak} />
      </PageSection>
    </>
  );
}

function MapShelf({ maps }: { maps: readonly WeightedMap[] }) {
  const window = useWindowDimensions();
  // Sizes the maps so that about four fit side by side. In a window 390 wide, (390 - 52) / 4 is
  // 84.5, which is rounded down to 84.
  const width = Math.floor((window.width - 52) / 4);
  // Has to stay below `useWindowDimensions`, since a hook must not be skipped when a shelf becomes
  // empty.
  if (maps.length === 0) return <NotAvailable />;
  // A negative number brings its own minus sign, so only the others get a plus. A weight of 0
  // bypasses `wholePercent` and reads "+0%", without the decimal that other weights have. The
  // overlay comes after the image and before the pill, so it tints the picture but not the
  // percentage.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.shelf}>
      {maps.map(({ map, weight }) => (
        <View key={map.id} style={{ width }}>
          <Text numberOfLines={1} style={styles.name}>
            {map.name}
          </Text>
          <View style={styles.image}>
            <PlatformImage
              source={imageSourceFromList(map.images, { name: 'background' }, true)}
              contentFit="cover"
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.overlay} />
            <PrintedText style={[styles.pill, weight < 0 && styles.weak]}>
              {`${weight < 0 ? '' : '+'}${weight === 0 ? 0 : wholePercent(weight).toFixed(1)}%`}
            </PrintedText>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `image` clips its content, because the picture and the overlay fill it completely and would
 * otherwise cover the rounded corners.
 */
const styles = StyleSheet.create({
  shelf: { gap: space.xs, paddingHorizontal: space.page },
  name: { ...texts.note, textAlign: 'center' },
  image: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    overflow: 'hidden',
  },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkPurple25 },
  pill: {
    ...fontNumberBold(),
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.darkGreen,
    fontSize: 10,
    color: colors.white,
  },
  weak: { backgroundColor: colors.darkPink },
});
