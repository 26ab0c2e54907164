import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logError } from '@/platform/log';
import { WebPage } from '@/platform/WebPage';
import { getCardImageUrls } from '../cardImages';
import { TierGlow } from '../TierGlow';
import type { ShownCard } from '../types';
import { CardBitmap } from './CardBitmap';
import { cardPageAddress } from './cardPageAddress';
import { FaceCover } from './FaceCover';

interface Props {
  card: ShownCard;
  /** The card's own SVG picture: when it changes, the page is loaded anew. */
  svg: string | undefined;
  width: number;
  height: number;
}

/** A page says that it has loaded a little before its card has settled. */
const SETTLING = 2000;

/** A card of the newer seasons shown large: a web page draws it. */
export function CardPage({ card, svg, width, height }: Props) {
  const [isLoading, setIsLoading] = useState(true);
  const [isOpen, setIsOpen] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const template = card.cardTemplate;
  const hasModel = Boolean(template?.models);
  // Drawn as on the page, which therefore takes its place unseen.
  const { bitmap } = getCardImageUrls(card, 'large');

  const start = () => {
    setIsLoading(true);
    setIsOpen(false);
    setHasFailed(false);
  };
  const fail = (error: Error) => {
    logError(error);
    setHasFailed(true);
  };

  return (
    <>
      {template && !hasModel && isOpen && (
        <View style={[styles.behind, { width, height }]}>
          <TierGlow template={template} width={width} height={height} />
        </View>
      )}
      <FaceCover
        // Without the page the picture stays.
        isLoading={isLoading || hasFailed}
        stay={SETTLING}
        width={width}
        height={height}
        onOpen={() => setIsOpen(true)}
      >
        <CardBitmap card={card} address={bitmap} width={width} height={height} hasStandIn />
      </FaceCover>
      <View
        // Only models answer a touch themselves; a page would keep it from what the card lies on.
        pointerEvents={hasModel ? 'auto' : 'none'}
        style={[styles.box, hasModel ? { width: 1.2 * width, height: 1.5 * height } : { width, height }]}
      >
        <WebPage
          key={svg}
          url={cardPageAddress(card)}
          isStill
          style={[hasModel ? styles.model : styles.page, hasFailed && styles.gone]}
          onLoadStart={start}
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
  gone: { opacity: 0 },
});
