/*
 * Draws a tile for each chosen pack id, in the order of `chosen`, with the template found among
 * the packs from `usePacksToGive`.
 */
import { useAppDispatch } from '@/core/store';
import type { TradeDirection } from '@/routes/trade';
import { PACK_HEIGHT, PackTile } from '../PackTile';
import type { Room } from '../table/TradeSide';
import { usePacksToGive } from '../usePacksToGive';
import { togglePack } from './slice';

/** The packs of the offer. A press takes one out again. */
export function OfferedPacks({ direction, room }: { direction: TradeDirection; room: Room }) {
  const dispatch = useAppDispatch();
  const { packs, chosen } = usePacksToGive(direction);
  // Empty until the packs have loaded. The tiles then have no template, but a press still works,
  // because `togglePack` needs only the id and the direction.
  const known = packs.data?.flatMap((group) => group.packs) ?? [];
  return chosen.map((packId) => (
    <PackTile
      key={packId}
      packTemplate={known.find(({ id }) => id === packId)?.packTemplate}
      width={Math.min(room.width, room.height / PACK_HEIGHT)}
      isSelected={false}
      onPress={() => dispatch(togglePack({ packId, direction }))}
    />
  ));
}
