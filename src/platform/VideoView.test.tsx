import { render, screen } from '@testing-library/react-native';
import type { VideoPlayer } from 'expo-video';
import { mockAppState } from '@/testing/mockAppState';
import { VideoView } from './VideoView';

const playerOf = () => jest.mocked<VideoPlayer>(screen.root.props.player);

test('a video continues when the app returns to the foreground, unless it has ended', async () => {
  const change = mockAppState();
  render(<VideoView source="/film.mp4" />);
  const { play, addListener } = playerOf();
  await change('background', 'active');
  expect(play).toHaveBeenCalledTimes(2);

  for (const [event, listener] of addListener.mock.calls)
    if (event === 'playToEnd') (listener as () => void)();
  await change('background', 'active');
  expect(play).toHaveBeenCalledTimes(2);
});

test('a paused video stays paused when the app returns to the foreground', async () => {
  const change = mockAppState();
  render(<VideoView source="/film.mp4" autoplay={false} />);
  await change('background', 'active');
  expect(playerOf().play).not.toHaveBeenCalled();
});
