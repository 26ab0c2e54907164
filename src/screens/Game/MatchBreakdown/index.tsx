import { ScrollView, StyleSheet, View } from 'react-native';
import { MapBox } from '@/components/match/MapBox';
import { imageSourceFromList } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { useMap } from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { Bonuses, MapBonus } from './Bonuses';
import { Chances } from './Chances';
import { Contenders } from './Contenders';

export default function MatchBreakdown({
  componentId,
  breakdown,
  skipGame,
  startGame,
}: ShownScreenProps<'nuvra.screens.game.MatchBreakdown'>) {
  const { user1, user2, mapId } = breakdown;
  const { data: map, isLoading } = useMap({ categoryId: useCategoryId(), mapId });
  if (isLoading) return <Loader />;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Contenders user1={user1} user2={user2} />
        <MapBox
          name={map?.name}
          image={imageSourceFromList(map?.images, { name: 'background' })}
          beside={[<MapBonus key="first" side={user1} />, <MapBonus key="second" side={user2} />]}
        />
        <Bonuses user1={user1} user2={user2} />
        <Chances user1={user1} user2={user2} />
      </ScrollView>
      <View style={styles.buttons}>
        <PillButton
          label="SKIP"
          look="primary"
          size="large"
          onPress={() => void dismissModal(componentId).then(skipGame)}
          style={styles.skip}
        />
        <PillButton
          label="WATCH GAME"
          look="success"
          size="large"
          onPress={() => void dismissModal(componentId).then(startGame)}
          style={styles.watch}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: space.l, padding: space.page },
  buttons: { flexDirection: 'row', gap: space.s, padding: space.page },
  skip: { flex: 1 },
  watch: { flex: 2 },
});
