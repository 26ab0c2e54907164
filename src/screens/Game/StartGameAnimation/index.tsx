import video from '@assets/video/game/startAnimation2.mp4';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameResult, watchGame } from '@/routes/matches';
import { useMatchBack } from '../match/useMatchBack';

export default function StartGameAnimation({
  componentId,
  ...match
}: ShownScreenProps<'nuvra.game.screens.StartGameAnimation'>) {
  const { isHere, isCovered, proceed } = useProceedOnce();
  useMatchBack(match, () => proceed(() => openGameResult(componentId, match)));

  const watch = () => proceed(() => watchGame(componentId, match));
  return isCovered ? null : <OpeningVideo isMuted source={video} isPlaying={isHere} onEnd={watch} />;
}
