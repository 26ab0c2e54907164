/*
 * Lists the single copies of a pack group so that the user can choose among them. The route
 * supplies the ids, `usePacksToGive` supplies the packs and the current choice, and a press
 * toggles one pack in the state of `CreateTrade`.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { Copies } from '@/screens/Collection/shared';
import { togglePack } from '../CreateTrade/slice';
import { DoneButton } from '../DoneButton';
import { PackTile, renderPackPlaceholder } from '../PackTile';
import { usePacksToGive } from '../usePacksToGive';

export default function PackStack({
  iDs,
  direction,
  backToTrade,
}: ShownScreenProps<'nuvra.collection.screens.PackStack'>) {
  const dispatch = useAppDispatch();
  // The packs come in groups, so the list is flattened and then cut down to the ids from the
  // route. With `iDs` [4, 7] and groups [4, 7] and [9], it shows 4 and 7. Until the data arrives,
  // `items` stays undefined.
  const { packs, chosen } = usePacksToGive(direction);
  return (
    <View style={styles.page}>
      <Copies
        query={packs}
        items={packs.data?.flatMap((group) => group.packs).filter(({ id }) => iDs.includes(id))}
        copies={iDs.length}
        renderPlaceholder={renderPackPlaceholder}
        emptyText="There are no copies left."
      >
        {({ id: packId, packTemplate }, width) => (
          <PackTile
            packTemplate={packTemplate}
            width={width}
            isSelected={chosen.includes(packId)}
            onPress={() => dispatch(togglePack({ packId, direction }))}
          />
        )}
      </Copies>
      {backToTrade && <DoneButton backToTrade={backToTrade} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
