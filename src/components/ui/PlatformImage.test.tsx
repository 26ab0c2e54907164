import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { imagesIn } from '@/testing/exampleCards';
import { imageSource } from './images';
import { PlatformImage } from './PlatformImage';

test('the whole picture takes the place of a small variant that is missing, and only then counts as failed', () => {
  const onError = jest.fn();
  const picture = (path: string) => (
    <PlatformImage testID="picture" source={imageSource(path, true)} onError={onError} />
  );
  const fail = () => fireEvent(screen.getByTestId('picture'), 'error', { nativeEvent: {} });
  const shown = () => imagesIn(screen.toJSON());

  render(picture('/art/pack.png'));
  expect(shown()).toEqual(['/art/pack_thumb.png']);
  fail();
  expect(shown()).toEqual(['/art/pack.png']);
  expect(onError).not.toHaveBeenCalled();
  fail();
  expect(onError).toHaveBeenCalledTimes(1);

  screen.rerender(picture('/art/other.png'));
  expect(shown()).toEqual(['/art/other_thumb.png']);
});

test('a picture that failed is asked for again when the service is back', () => {
  render(<PlatformImage testID="picture" source={imageSource('/art/pack.png')} />);
  const first = screen.getByTestId('picture');
  act(notifyServiceRecovered);
  expect(screen.getByTestId('picture')).toBe(first);
  fireEvent(first, 'error', { nativeEvent: {} });
  act(notifyServiceRecovered);
  expect(screen.getByTestId('picture')).not.toBe(first);
});

test('nothing is drawn where there is no path', () => {
  render(<PlatformImage testID="picture" source={imageSource(undefined)} />);
  expect(screen.getByTestId('picture').props.source).toEqual([]);
});
