/*
 * Checks how `PlatformImage` reacts to failed downloads by firing `error` events by hand. The
 * first failure of a thumbnail only switches the URL; a failure without another URL to try reaches
 * the caller and makes the image wait for the service to recover.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { imagesIn } from '@/testing/exampleCards';
import { imageSource } from './images';
import { PlatformImage } from './PlatformImage';

test('the full-size image shows if the thumbnail is missing, and an error is reported only if both are', () => {
  const onError = jest.fn();
  const image = (path: string) => (
    <PlatformImage testID="image" source={imageSource(path, true)} onError={onError} />
  );
  const fail = () => fireEvent(screen.getByTestId('image'), 'error', { nativeEvent: {} });
  const shown = () => imagesIn(screen.toJSON());

  render(image('/art/pack.png'));
  expect(shown()).toEqual(['/art/pack_thumb.png']);
  fail();
  expect(shown()).toEqual(['/art/pack.png']);
  expect(onError).not.toHaveBeenCalled();
  fail();
  expect(onError).toHaveBeenCalledTimes(1);

  // The component remembers which URL was missing, not just that one was, so another image starts
  // with its own thumbnail.
  screen.rerender(image('/art/other.png'));
  expect(shown()).toEqual(['/art/other_thumb.png']);
});

test('an image that failed to load is requested again once the service has recovered', () => {
  render(<PlatformImage testID="image" source={imageSource('/art/pack.png')} />);
  const first = screen.getByTestId('image');
  act(notifyServiceRecovered);
  // Nothing has failed yet, so the recovery must not replace the image.
  expect(screen.getByTestId('image')).toBe(first);
  fireEvent(first, 'error', { nativeEvent: {} });
  act(notifyServiceRecovered);
  // The retry changes the `key`, which mounts a new image.
  expect(screen.getByTestId('image')).not.toBe(first);
});

test('an image without a path shows nothing', () => {
  render(<PlatformImage testID="image" source={imageSource(undefined)} />);
  expect(screen.getByTestId('image').props.source).toEqual([]);
});
