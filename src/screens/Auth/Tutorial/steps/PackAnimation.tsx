import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useTimeout } from '@/components/ui/useTimeout';
import { dismissOverlay } from '@/navigation/navigator';
import { type PackFlow, revealTutorialPack, type TutorialDeck } from '@/routes/auth';
import { colors } from '@/theme/colors';
import type { TutorialScript } from '../script';

/** How long the video may take, in milliseconds. It lasts three seconds, but may get stuck. */
const VIDEO_TIMEOUT = 5000;

/** Plays the video, then shows the cards, even if the video fails or gets stuck. */
export default function PackAnimation({
  componentId,
  cards,
  onFinishHandler,
  script: { flow, video, canSkipVideo },
}: TutorialDeck & {
  componentId: string;
  script: Pick<TutorialScript, 'video' | 'canSkipVideo'> & { flow: PackFlow };
}) {
  const { isHere, proceed } = useProceedOnce();
  const [isReady, setIsReady] = useState(false);

  const reveal = () =>
    proceed(() => {
      revealTutorialPack(flow, { cards, onFinishHandler });
      dismissOverlay(componentId);
    });
  useTimeout(isHere && isReady, reveal, VIDEO_TIMEOUT);

  return (
    <View style={styles.screen}>
      <OpeningVideo
        source={video}
        isPlaying={isHere}
        canSkip={canSkipVideo}
        volume={1}
        onReady={() => setIsReady(true)}
        onEnd={reveal}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkPurple } });
