import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OpeningVideo } from '@/components/ui/OpeningVideo';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useTimeout } from '@/components/ui/useTimeout';
import { dismissOverlay } from '@/navigation/navigator';
import { type PackFlow, revealTutorialPack, type TutorialDeck } from '@/routes/auth';
import { colors } from '@/theme/colors';
import type { TutorialScript } from '../script';

/** The film takes three seconds. One that stops half-way is over by then. */
const LONGEST_FILM = 5000;

/** The film of a pack that opens. However it ends, the cards come, once. */
export default function PackAnimation({
  componentId,
  cards,
  onFinishHandler,
  script: { flow, film, canSkipFilm },
}: TutorialDeck & {
  componentId: string;
  script: Pick<TutorialScript, 'film' | 'canSkipFilm'> & { flow: PackFlow };
}) {
  const { isHere, proceed } = useProceedOnce();
  const [isReady, setIsReady] = useState(false);

  const reveal = () =>
    proceed(() => {
      revealTutorialPack(flow, { cards, onFinishHandler });
      dismissOverlay(componentId);
    });
  useTimeout(isHere && isReady, reveal, LONGEST_FILM);

  return (
    <View style={styles.screen}>
      <OpeningVideo
        source={film}
        isPlaying={isHere}
        canSkip={canSkipFilm}
        volume={1}
        onReady={() => setIsReady(true)}
        onEnd={reveal}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.darkPurple } });
