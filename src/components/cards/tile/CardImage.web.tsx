import { useLayoutEffect, useRef } from 'react';
import type { CardImageProps } from './CardImage';
import { onceScrollSettles } from './onceScrollSettles';

/** A plain `<img>`. The image component for phones would render three elements, which made lists of cards stutter. */
export function CardImage({ url, width, height, style, onLoad, onError }: CardImageProps) {
  const element = useRef<HTMLImageElement>(null);

  useLayoutEffect(() => {
    const image = element.current;
    if (!image || !url) return;
    const cancel = onceScrollSettles(() => {
      image.src = url;
    });
    return () => {
      cancel();
      // Otherwise the next card in this view would show the old image until its own has loaded.
      image.removeAttribute('src');
    };
  }, [url]);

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
