import { useEffect, useState } from 'react';
import { endMatch } from '@/core/liveEvents/celebrations';
import { useAppDispatch } from '@/core/store';
import { useIsShown } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { MapBans } from './MapBans';

export default function SelectMapBans(props: ShownScreenProps<'nuvra.screens.game.SelectMapBans'>) {
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  // Start again without bans whenever the user returns to this screen, such as for the next match.
  const [visit, setVisit] = useState({ isShown, count: 0 });
  if (visit.isShown !== isShown) setVisit({ isShown, count: visit.count + (isShown ? 1 : 0) });

  useEffect(() => () => void dispatch(endMatch()), [dispatch]);

  return <MapBans key={visit.count} {...props} />;
}
