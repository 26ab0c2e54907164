import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { imagesIn } from '@/testing/exampleCards';
import { imageSource } from './images';
import { PlatformImage } from './PlatformImage';

test('shows the full-size image if the thumbnail is missing, and reports an error only if both are', () => {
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

  screen.rerender(image('/art/other.png'));
  expect(shown()).toEqual(['/art/other_thumb.png']);
});

test('requests a failed image again once the service has recovered', () => {
  render(<PlatformImage testID="image" source={imageSource('/art/pack.png')} />);
  const first = screen.getByTestId('image');
  act(notifyServiceRecovered);
  expect(screen.getByTestId('image')).toBe(first);
  fireEvent(first, 'error', { nativeEvent: {} });
  act(notifyServiceRecovered);
  expect(screen.getByTestId('image')).not.toBe(first);
});

test('shows nothing if there is no path', () => {
  render(<PlatformImage testID="image" source={imageSource(undefined)} />);
  expect(screen.getByTestId('image').props.source).toEqual([]);
});
