import film from '@assets/video/game/startAnimation2.mp4';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameResult, watchGame } from '@/routes/matches';
import { useWayOut } from '../match/useWayOut';

/** The film before a match. */
export default function StartGameAnimation({
  componentId,
  ...match
}: ShownScreenProps<'nuvra.game.screens.StartGameAnimation'>) {
  const { isHere, isCovered, proceed } = useProceedOnce();
  useWayOut(match, () => proceed(() => openGameResult(componentId, match)));

  const watch = () => proceed(() => watchGame(componentId, match));
  return isCovered ? null : <OpeningVideo isMuted source={film} isPlaying={isHere} onEnd={watch} />;
}
