/*
 * Lists the packs that can go into a trade, with equal ones gathered in one tile. A press either
 * toggles the pack at once or opens the copies of the group, depending on how many there are. The
 * selection is kept in the state of `CreateTrade`, which `PackStack` changes too.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/core/store';
import type { OwnedPackGroup } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { selectTradePacks } from '@/routes/trade';
import { Copies } from '@/screens/Collection/shared';
import { togglePack } from '../CreateTrade/slice';
import { DoneButton } from '../DoneButton';
import { PackTile, renderPackPlaceholder } from '../PackTile';
import { usePacksToGive } from '../usePacksToGive';

export default function SelectPack({
  componentId,
  direction,
  backToTrade,
}: ShownScreenProps<'nuvra.trade.screens.SelectPack'>) {
  const dispatch = useAppDispatch();
  const { packs, chosen } = usePacksToGive(direction);

  const open = ({ name, packs: [pack, ...others] }: OwnedPackGroup) => {
    // An empty group has nothing to toggle or open, so the press does nothing.
    if (!pack) return;
    // With a single pack there is no copy to choose, so the extra screen is skipped.
    if (others.length === 0) dispatch(togglePack({ packId: pack.id, direction }));
    else {
      // Puts the first pack back in front of the rest, so packs 4, 7 and 9 give [4, 7, 9]. The
      // tile of such a group counts 3 and is marked as selected as soon as one of them is chosen.
      const iDs = [pack, ...others].map(({ id }) => id);
      selectTradePacks(componentId, name, { iDs, direction, backToTrade });
    }
  };

  return (
    <View style={styles.page}>
      <Copies
        query={packs}
        items={packs.data}
        renderPlaceholder={renderPackPlaceholder}
        emptyText={direction === 'in' ? 'They have no packs to trade.' : 'You have no packs to trade.'}
      >
        {(group, width) => (
          <PackTile
            packTemplate={group.packs[0]?.packTemplate}
            width={width}
            count={group.packs.length}
            isSelected={group.packs.some(({ id }) => chosen.includes(id))}
            onPress={() => open(group)}
          />
        )}
      </Copies>
      {backToTrade && <DoneButton backToTrade={backToTrade} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
