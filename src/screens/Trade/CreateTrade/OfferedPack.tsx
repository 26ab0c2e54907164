import { useState } from 'react';
import { BADGE_ICONS } from '@/components/cards/badges';
import { useAppDispatch } from '@/core/store';
import { knownPack } from '@/data/queryHooks';
import type { TradeDirection } from '@/routes/trade';
import { PACK_HEIGHT, PackTile } from '../PackTile';
import type { MaxSize } from '../table/TradeSide';
import { togglePack } from './slice';

interface Props {
  packId: number;
  direction: TradeDirection;
  maxSize: MaxSize;
}

export function OfferedPack({ packId, direction, maxSize }: Props) {
  const dispatch = useAppDispatch();
  // Remember the pack from the list where the user has picked it: that list may change to another category.
  const [pack] = useState(() => knownPack(packId));
  return (
    <PackTile
      packTemplate={pack?.packTemplate}
      width={Math.min(maxSize.width, maxSize.height / PACK_HEIGHT)}
      badges={[BADGE_ICONS.removeBadge]}
      isSelected={false}
      onPress={() => dispatch(togglePack({ packId, direction }))}
    />
  );
}
