import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { ShownScreenProps } from '@/navigation/types';
import { openTemplate } from '../openTemplate';
import { TemplateTile } from '../TemplateTile';
import { splitIntoRows, TileRow } from '../TileRow';
import { useTeamCollection } from '../useTeamCollection';
import { SectionHeading } from '../ViewCollection/SectionHeading';
import { PlayerHeader } from './PlayerHeader';
import { progressOf, tierSections } from './tiers';

export default function ViewPlayerCollection({
  componentId,
  collectionId,
  playerId,
}: ShownScreenProps<'nuvra.collection.screens.ViewTeamCollection'>) {
  const { bottom } = useSafeAreaInsets();
  const { data, ...loading } = useTeamCollection(collectionId);
  const owned = data?.ownedCardIds ?? {};
  const templates = data?.cardTemplates.filter(({ player }) => player?.id === playerId);
  return (
    <LoadedContent
      {...loading}
      data={templates}
      empty={<EmptyMessage message="No cards for this player yet." />}
    >
      {(playerCards) => (
        <Animated.View style={[styles.page, growIn(250)]}>
          <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
            <PlayerHeader player={playerCards[0]?.player} {...progressOf(playerCards, owned)} />
            {tierSections(playerCards, owned).map((section) => (
              <Fragment key={section.title}>
                <SectionHeading {...section} />
                {splitIntoRows(section.templates).map((row) => (
                  <TileRow key={row[0]?.id} items={row}>
                    {(template, width) => (
                      <TemplateTile
                        template={template}
                        ownedIds={owned[template.id]}
                        width={width}
                        onPress={(pressed) => openTemplate(componentId, pressed)}
                      />
                    )}
                  </TileRow>
                ))}
              </Fragment>
            ))}
          </ScrollView>
        </Animated.View>
      )}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
