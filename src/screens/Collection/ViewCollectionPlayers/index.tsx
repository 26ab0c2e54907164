/*
 * Shows a team's collection as a list of its players, below a header with the banner, the names,
 * the team card and the user's ranking. One hook loads the data, and both parts derive what they
 * show from it with the same grouping: the list takes the players, the header the card without a
 * player. Pressing a player opens that player's collection, while pressing the team card opens the
 * template itself.
 */
import { FlashList } from '@shopify/flash-list';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { growIn } from '@/components/ui/entrances';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { imageSourceFromList } from '@/components/ui/images';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ShownScreenProps } from '@/navigation/types';
import { viewPlayerCollection } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { openTemplate } from '../openTemplate';
import { TemplateTile } from '../TemplateTile';
import { useTeamCollection } from '../useTeamCollection';
import { CollectionRanking } from '../ViewCollection/CollectionRanking';
import { CollectionPlayerRow } from './CollectionPlayerRow';
import { playersOf } from './players';

/**
 * Derived from the hook's result without its absent state, because the header is rendered once the
 * data is there.
 */
type TeamItems = NonNullable<ReturnType<typeof useTeamCollection>['data']>;

export default function ViewCollectionPlayers({
  componentId,
  collectionId,
}: ShownScreenProps<'nuvra.collection.screens.ViewCollectionPlayers'>) {
  const { bottom } = useSafeAreaInsets();
  // The grouping yields one entry for each player id, which makes the id a unique key. The bottom
  // inset is padding inside the list, so rows can scroll behind the device's bottom edge while the
  // last one can still be brought clear of it.
  return (
    <LoadedContent {...useTeamCollection(collectionId)}>
      {(items) => (
        <Animated.View style={[styles.page, growIn(250)]}>
          <FlashList
            data={playersOf(items.cardTemplates, items.ownedCardIds).players}
            keyExtractor={({ player }) => String(player.id)}
            renderItem={withItemErrorBoundary(({ item }) => (
              <CollectionPlayerRow
                {...item}
                onPress={() => viewPlayerCollection(componentId, { collectionId, playerId: item.player.id })}
              />
            ))}
            ListHeaderComponent={<TeamHeader componentId={componentId} items={items} />}
            contentContainerStyle={{ paddingBottom: bottom }}
          />
        </Animated.View>
      )}
    </LoadedContent>
  );
}

/**
 * The header scrolls along with the rows because it is the list's header component.
 */
function TeamHeader({ componentId, items }: { componentId: string; items: TeamItems }) {
  const { userCollection, cardTemplates, ownedCardIds } = items;
  const { collection } = userCollection;
  // The first card stands for the whole collection, which presumes that its cards share a team.
  // With no cards, or no team on the first one, the names and images below fall back to those of
  // the collection.
  const team = cardTemplates[0]?.team;
  // The team card has no player and hence no row in the list, so this tile is its place on the
  // page. It is left out if each card has a player.
  const { teamCard } = playersOf(cardTemplates, ownedCardIds);
  return (
    <>
      <View style={styles.banner}>
        <PlatformImage
          source={
            imageSourceFromList(team?.images, { name: 'team_banner' }) ??
            imageSourceFromList(collection.images, { name: 'banner' })
          }
          contentFit="cover"
          style={styles.bannerImage}
        />
        <LinearGradient colors={[colors.transparent, colors.darkestPurple]} style={StyleSheet.absoluteFill} />
      </View>
      <View style={styles.team}>
        <PlatformImage
          source={
            imageSourceFromList(team?.images, { name: 'team_logo' }) ??
            imageSourceFromList(collection.images, { name: 'logo' })
          }
          contentFit="contain"
          style={styles.logo}
        />
        <View style={styles.names}>
          <Text style={texts.display}>{team?.shortName ?? collection.name}</Text>
          <Text style={texts.body}>{team?.name ?? collection.name}</Text>
        </View>
        {teamCard && (
          <TemplateTile
            template={teamCard}
            ownedIds={ownedCardIds[teamCard.id]}
            width={90}
            onPress={(pressed) => openTemplate(componentId, pressed)}
          />
        )}
      </View>
      <View style={styles.ranking}>
        <CollectionRanking {...userCollection} />
      </View>
    </>
  );
}

/**
 * The banner is absolute, so the team's row and the ranking are laid over its 200 points instead
 * of starting below it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 },
  bannerImage: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  team: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.page },
  logo: { width: 80, height: 80 },
  names: { flex: 1 },
  ranking: { paddingHorizontal: space.page, paddingBottom: space.l },
});
