import type { FinishedPictureProps } from './FinishedPicture';

/**
 * One bare element. The image view that phones use takes a browser three elements and several passes, which
 * made lists of cards stutter.
 */
export function FinishedPicture({
  address,
  width,
  height,
  isLoading,
  onLoad,
  onError,
}: FinishedPictureProps) {
  return (
    <img
      alt=""
      src={address}
      draggable={false}
      decoding="async"
      onLoad={onLoad}
      onError={onError}
      style={{ width, height, objectFit: 'contain', opacity: isLoading ? 0 : 1 }}
    />
  );
}
