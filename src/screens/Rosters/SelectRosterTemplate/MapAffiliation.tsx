/*
 * Shows the maps of a player's profile as a horizontal strip of tiles, with weak maps last and
 * labelled in another colour. The profile comes from the players of the current category, and
 * names and images come from a separate maps query. Until both have data the strip has no tiles,
 * but its minimum height keeps the space.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { useMaps, useUTPlayers } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

export function MapAffiliation({ playerId }: { playerId: number }) {
  const window = useWindowDimensions();
  const categoryId = useCategoryId();
  const { data: maps = [] } = useMaps(categoryId);
  const { data: players = [] } = useUTPlayers(categoryId);
  // A player who isn't found, or has no maps, gives an empty profile.
  const profile = players.find((player) => player.playerId === playerId)?.properties.maps ?? [];
  // Profile entries whose map isn't in the loaded list are dropped, so each tile has a map to
  // draw. A weight of exactly 1 isn't weak; 0.9 is.
  const known = profile.flatMap(({ mapId, weight }) => {
    const map = maps.find(({ id }) => id === mapId);
    return map ? [{ map, isWeak: weight < 1 }] : [];
  });
  // A window 390 wide gives 75 - 8 = 67, and 67 / 8.5 is above 7.5, so the font below stays at
  // 7.5. A window 320 wide gives 61 - 8 = 53 and a font of about 6.2.
  const width = Math.floor(window.width / 5.2) - 8;
  // Use a smaller font on narrow phones, where long words may not fit.
  const fontSize = Math.min(7.5, width / 8.5);
  // Filtering twice moves the weak maps to the end while both groups keep the order of the
  // profile.
  return (
    <PageSection title="MAP AFFILIATION" titleTranslationKey="rosters_mapAffiliation" isWide>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.maps}>
        {[...known.filter(({ isWeak }) => !isWeak), ...known.filter(({ isWeak }) => isWeak)].map(
          ({ map, isWeak }) => (
            <View key={map.id} style={[styles.map, { width }]}>
              <PlatformImage
                source={imageSourceFromList(map.images, { name: 'background' }, true)}
                contentFit="cover"
                style={StyleSheet.absoluteFill}
              />
              <PrintedText numberOfLines={2} style={[styles.name, { fontSize }, isWeak && styles.weak]}>
                {map.name}
              </PrintedText>
            </View>
          ),
        )}
      </ScrollView>
    </PageSection>
  );
}

/**
 * `overflow: 'hidden'` clips the absolutely placed image to the tile's rounded corners, and the
 * label's background to its own.
 */
const styles = StyleSheet.create({
  maps: { gap: space.s, minHeight: 40, marginBottom: space.l, paddingHorizontal: space.page },
  map: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    overflow: 'hidden',
  },
  name: {
    ...fontWeightBold(),
    maxWidth: '100%',
    paddingHorizontal: 2,
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.darkGreen,
    lineHeight: 12,
    textAlign: 'center',
    color: colors.white,
    textTransform: 'uppercase',
  },
  weak: { backgroundColor: colors.darkPink },
});
