/*
 * Fills a card's place with a loader, or with a message and a retry button.
 */
import { useWindowDimensions } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { revealedWidth } from '@/components/reveal/itemReveals';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { Panel } from '@/components/ui/Panel';

interface Props {
  isLoading: boolean;
  onRetry: () => void;
}

/** Shown in place of a card whose template couldn't be loaded. */
export function UnknownCard({ isLoading, onRetry }: Props) {
  // Without a template, both functions get undefined. The panel still gets a card's proportions,
  // because its height is derived from its width.
  const width = revealedWidth(undefined, useWindowDimensions());
  return (
    <Panel style={{ width, height: cardHeight(undefined, width), padding: 0 }}>
      {isLoading ? <Loader /> : <LoadFailure onRetry={onRetry} />}
    </Panel>
  );
}
