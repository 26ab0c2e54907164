import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logError } from '@/platform/log';
import { WebPage } from '@/platform/WebPage';
import { getCardImageUrls } from '../cardImages';
import { TierGlow } from '../TierGlow';
import type { ShownCard } from '../types';
import { CardBitmap } from './CardBitmap';
import { cardPageUrl } from './cardPageUrl';
import { FaceCover } from './FaceCover';

interface Props {
  card: ShownCard;
  /** URL of the card's SVG image. When it changes, the web page that shows the card is reloaded. */
  svg: string | undefined;
  width: number;
  height: number;
}

/** How long a page may take to finish rendering its card after it has loaded, in milliseconds. */
const SETTLE_TIME = 2000;

export function CardPage({ card, svg, width, height }: Props) {
  const [isLoading, setIsLoading] = useState(true);
  const [isRevealed, setIsRevealed] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const template = card.cardTemplate;
  const hasModel = Boolean(template?.models);
  // Except for 3D models, this image looks like the web page, so users hardly notice when the page replaces it.
  const { bitmap } = getCardImageUrls(card, 'large');

  const restart = () => {
    setIsLoading(true);
    setIsRevealed(false);
    setHasFailed(false);
  };
  const fail = (error: Error) => {
    logError(error);
    setHasFailed(true);
  };

  return (
    <>
      {template && !hasModel && isRevealed && (
        <View style={[styles.behind, { width, height }]}>
          <TierGlow template={template} width={width} height={height} />
        </View>
      )}
      <FaceCover
        // If the web page can't be loaded, keep showing the image.
        isLoading={isLoading || hasFailed}
        delay={SETTLE_TIME}
        width={width}
        height={height}
        onReveal={() => setIsRevealed(true)}
      >
        <CardBitmap card={card} url={bitmap} width={width} height={height} hasPlaceholder />
      </FaceCover>
      <View
        // Only 3D models react to touches. Other pages must leave the touches to the view around the card.
        pointerEvents={hasModel ? 'auto' : 'none'}
        style={[styles.box, hasModel ? { width: 1.2 * width, height: 1.5 * height } : { width, height }]}
      >
        <WebPage
          key={svg}
          url={cardPageUrl(card)}
          isStill
          style={[hasModel ? styles.model : styles.page, hasFailed && styles.hidden]}
          onLoadStart={restart}
          onLoadEnd={() => setIsLoading(false)}
          onMessage={(text) => {
            if (text === 'loaded') setIsLoading(false);
          }}
          onError={fail}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  behind: { position: 'absolute' },
  box: { alignItems: 'center', justifyContent: 'center' },
  page: { width: '100%', height: '100%', borderRadius: 12, overflow: 'hidden' },
  model: { width: '100%', height: '100%', overflow: 'hidden' },
  hidden: { opacity: 0 },
});
