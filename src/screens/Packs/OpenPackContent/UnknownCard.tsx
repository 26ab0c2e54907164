import { useWindowDimensions } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { revealedWidth } from '@/components/reveal/finds';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { Panel } from '@/components/ui/Panel';

interface Props {
  /** It is being asked for again. */
  isLoading: boolean;
  onRetry: () => void;
}

/** Has the place of a card that nobody tells what it is, until somebody does. */
export function UnknownCard({ isLoading, onRetry }: Props) {
  const width = revealedWidth(undefined, useWindowDimensions());
  return (
    <Panel style={{ width, height: cardHeight(undefined, width), padding: 0 }}>
      {isLoading ? <Loader /> : <LoadFailure onRetry={onRetry} />}
    </Panel>
  );
}
