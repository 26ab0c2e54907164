import { useLayoutEffect, useRef } from 'react';
import type { FinishedImageProps } from './FinishedImage';
import { onceScrollSettles } from './onceScrollSettles';

/**
 * One bare element. The image view that phones use takes a browser three elements and several passes, which
 * made lists of cards stutter. Pictures that would only fly by are never asked for.
 */
export function FinishedImage({ address, width, height, style, onLoad, onError }: FinishedImageProps) {
  const element = useRef<HTMLImageElement>(null);

  useLayoutEffect(() => {
    const image = element.current;
    if (!image || !address) return;
    const forget = onceScrollSettles(() => {
      image.src = address;
    });
    return () => {
      forget();
      // The next card must not show this one's picture meanwhile.
      image.removeAttribute('src');
    };
  }, [address]);

  return (
    <img
      ref={element}
      alt=""
      draggable={false}
      decoding="async"
      onLoad={onLoad}
      onError={onError}
      style={{ width, height, objectFit: 'contain', ...style }}
    />
  );
}
