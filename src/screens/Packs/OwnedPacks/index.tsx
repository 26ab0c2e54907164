import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useCategoryId } from '@/core/store';
import { useGroupedOwnedPacks } from '@/data/queryHooks';
import { dismissModal, useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { pushOpenPack } from '@/routes/packs';
import { EmptyList } from '../EmptyList';
import { OwnedPackRow } from './OwnedPackRow';

/** The user's unopened packs. */
export default function OwnedPacks({ componentId }: ShownScreenProps<'nuvra.packs.screens.OwnedPacks'>) {
  const categoryId = useCategoryId();
  const { data, error, isLoading, refetch } = useGroupedOwnedPacks(categoryId);
  useBack(() => {
    void dismissModal(componentId);
    return true;
  });

  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={
        <EmptyList message="You don't have any packs yet" translationKey="youHaveNoPacks" onRetry={refetch} />
      }
    >
      {(groups) => (
        <Animated.View style={[styles.page, growIn(250, 250)]}>
          <ScrollView contentContainerStyle={styles.list}>
            {groups.map((group) => (
              <OwnedPackRow
                key={group.key}
                group={group}
                onPress={() => pushOpenPack(componentId, group.packs)}
              />
            ))}
          </ScrollView>
        </Animated.View>
      )}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingVertical: 14 },
});
