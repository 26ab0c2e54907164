import { useState } from 'react';
import { BADGE_ICONS } from '@/components/cards/badges';
import { useAppDispatch } from '@/core/store';
import { knownPack } from '@/data/queryHooks';
import type { TradeDirection } from '@/routes/trade';
import { PACK_HEIGHT, PackTile } from '../PackTile';
import type { Room } from '../table/TradeSide';
import { togglePack } from './slice';

interface Props {
  packId: number;
  direction: TradeDirection;
  room: Room;
}

/** A pack of the offer. A press takes it out again. */
export function OfferedPack({ packId, direction, room }: Props) {
  const dispatch = useAppDispatch();
  // The picker has just shown it, and may go on to another category.
  const [pack] = useState(() => knownPack(packId));
  return (
    <PackTile
      packTemplate={pack?.packTemplate}
      width={Math.min(room.width, room.height / PACK_HEIGHT)}
      badges={[BADGE_ICONS.removeBadge]}
      isSelected={false}
      onPress={() => dispatch(togglePack({ packId, direction }))}
    />
  );
}
