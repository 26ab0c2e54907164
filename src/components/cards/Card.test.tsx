import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { queryClient } from '@/data/queryClient';
import { screen as screenLayout } from '@/navigation/navigator';
import { ScreenContext } from '@/navigation/screenContext';
import { addScreenInstance } from '@/navigation/screenInstances';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { VideoView } from '@/platform/VideoView';
import { WebPage } from '@/platform/WebPage';
import { createBareStore } from '@/testing/createBareStore';
import { aCard, aTemplate, imagesIn } from '@/testing/exampleCards';
import { startService } from '@/testing/startService';
import Card, { type CardProps } from './Card';
import { Film } from './faces/Film';
import { LayeredCardFace } from './faces/LayeredCardFace';

const texts = () => screen.queryAllByText(/./).map((text) => [text.props.children].flat().join(''));
const shown = () => imagesIn(screen.toJSON());
const tile = (props: CardProps) => (
  <QueryClientProvider client={queryClient}>
    <Card {...props} />
  </QueryClientProvider>
);
const draw = (props: CardProps) => render(tile(props));
const endPicture = (how: 'load' | 'error') => fireEvent(screen.UNSAFE_getByType(PlatformImage), how);

const images = { size102: 'http://x/102.png', size201: 'http://x/201.png', size402: 'http://x/402.png' };
const svg = { size200: 's200', size400: 's400', size600: 's600', full: 'sFull' };

// None comes unless a test says so.
beforeEach(() => {
  jest.spyOn(Image, 'prefetch').mockReturnValue(new Promise(() => {}));
});

afterEach(() => {
  cleanup();
  queryClient.clear();
  jest.useRealTimers();
});

test('a new card is its finished picture under label and count', () => {
  draw({ card: aCard(aTemplate('player', 'newest'), { images }), count: 100, label: 'NEED' });
  expect(shown()).toEqual(['/402.png']);
  expect(texts()).toEqual(['NEED', 'x99+']);
});

test('a finished picture that doesn’t come ends its loading mark and leaves name, mint and count', () => {
  const cardTemplate = aTemplate('player', 'newest');
  draw({ card: aCard(cardTemplate, { images }), count: 2 });
  endPicture('error');
  expect(shown()).toEqual([]);
  expect(texts()).toEqual(['x2', cardTemplate.player?.handle, 'A12']);
});

test('two tiles that wait for the same picture both end their waiting', () => {
  const cardTemplate = aTemplate('player', 'full_minimal');
  render(
    <>
      <Card card={aCard(cardTemplate)} />
      <Card card={aCard(cardTemplate)} />
    </>,
  );
  expect(texts()).toEqual([]);
  for (const picture of screen.UNSAFE_getAllByType(PlatformImage)) fireEvent(picture, 'load');
  expect(texts()).toEqual(['A12', 'A12']);
});

test('a picture that didn’t come is asked for again when the service is back', () => {
  draw({ card: aCard(aTemplate('player', 'newest'), { images }) });
  endPicture('error');
  expect(shown()).toEqual([]);
  act(notifyServiceRecovered);
  expect(shown()).toEqual(['/402.png']);
});

test('a view that a list hands on and back forgets how it failed', () => {
  const [first, second] = ['/one.png', '/two.png'].map((size201) =>
    aCard(aTemplate('player', 'newest'), { images: { size201 } }),
  );
  draw({ card: first });
  endPicture('error');
  screen.rerender(tile({ card: second }));
  screen.rerender(tile({ card: first }));
  expect(shown()).toEqual(['/one.png']);
});

test('a card whose picture has no address is its name', () => {
  const cardTemplate = aTemplate('team', 'newest', { images: undefined });
  draw({ card: { cardTemplate } });
  expect(texts()).toEqual([cardTemplate.team?.name]);
});

test.each([
  ['in a list', { thumbnail: true }, undefined],
  ['without a vector picture', { thumbnail: false, card: { images } }, undefined],
  ['large', { thumbnail: false }, /\/svg-preview\.html\?level=3&platform=ios&size=large&uuid=u1$/],
])('a new card %s', (_, { thumbnail, card }: { thumbnail: boolean; card?: object }, page) => {
  const whole = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { ...images, svg },
    level: 3,
    ...card,
  });
  draw({ card: whole, thumbnail, label: 'NEED' });
  const [web] = screen.UNSAFE_queryAllByType(WebPage);
  if (page) expect(web?.props.url).toMatch(page);
  else expect(web).toBeUndefined();
  expect(texts()).toEqual(page ? [] : ['NEED']);
});

test('an old card is drawn by the face of its design, even when it carries a vector picture', () => {
  const cardTemplate = aTemplate('player', 'full', { blastStats: undefined });
  const card = aCard(cardTemplate, { images: { ...images, svg } });
  draw({ card });
  expect(shown()).toEqual([`/card-template/render/402x670/${cardTemplate.uuid}.png`]);
  expect(texts()).toEqual([]);
  endPicture('load');
  expect(texts()).toEqual(['A12']);
});

test('an old card opens with its picture, until its layers have come: all that are to be had, and its ground', async () => {
  jest.useFakeTimers();
  const cardTemplate = aTemplate('player', 'full_2019');
  const finished = `/card-template/render/402x670/${cardTemplate.uuid}.png`;
  const ground = cardTemplate.treatment.images.find(({ name }) => name === 'background')?.url ?? 'none';
  let isGroundThere = false;
  jest.spyOn(Image, 'prefetch').mockImplementation(async (address) => {
    if (String(address).endsWith(ground)) return isGroundThere;
    if (String(address).includes('/flags/')) throw new Error('Missing');
    return true;
  });
  draw({ card: aCard(cardTemplate, { isGhost: true }), thumbnail: false });
  await act(async () => {});
  expect(shown()).toEqual([finished]);

  isGroundThere = true;
  await act(async () => notifyServiceRecovered());
  expect(screen.UNSAFE_getByType(LayeredCardFace).props.ghost).toBe(true);
  expect(shown()).toContain(finished);
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).not.toContain(finished);
  expect(screen.getByText(cardTemplate.player?.handle ?? '')).toBeTruthy();
});

test('a tap on a clip card that is shown large plays its film, the next one brings the face back', () => {
  jest.useFakeTimers();
  const card = aCard(aTemplate('player', 'csgo_clip'));
  draw({ card, thumbnail: false });
  const isPlaying = () => screen.UNSAFE_getAllByType(VideoView)[0]?.props.autoplay;
  expect(isPlaying()).toBe(false);
  fireEvent.press(screen.getByLabelText('Play clip'));
  expect(isPlaying()).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByLabelText('Show card'));
  expect(isPlaying()).toBe(false);
});

test.each([true, false])('a film plays only while its screen is on top: %s', (isShown) => {
  const instance = addScreenInstance(screenLayout('nuvra.home.screens.home'), true);
  render(
    <ScreenContext value={{ instance, isShown }}>
      <Film source="/film.mp4" />
    </ScreenContext>,
  );
  expect(screen.UNSAFE_getByType(VideoView).props.autoplay).toBe(isShown);
});

test('a template that is known by its id only is loaded first', async () => {
  const service = startService();
  createBareStore();
  await service.signIn();
  const template = service.world.catalogue.cardTemplates.find(({ cardType }) => cardType === 'team');
  draw({ card: { cardTemplateId: template?.id }, width: 100 });
  // It keeps its place in the list.
  expect(screen.toJSON()).toHaveStyle({ width: 96, height: 136, margin: 2 });
  await waitFor(() => expect(shown()).toHaveLength(1));
  expect(shown()[0]).toContain(template?.uuid);
});

test('a tile that can be pressed is called by its card', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const cardTemplate = aTemplate('player', 'newest');
  draw({
    card: aCard({ ...cardTemplate, treatment: { ...cardTemplate.treatment, tier: 'Tier 1 Superior' } }),
    onPress,
  });
  fireEvent.press(screen.getByRole('button', { name: `${cardTemplate.player?.handle}, Superior, A12` }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['a page', svg],
  ['its picture alone', undefined],
])('a large card, drawn by %s, opens with the picture that its tile has just shown', (what, vector) => {
  const address = (size: number) => `/${what}-${size}.png`;
  const card = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { size102: address(102), size201: address(201), size402: address(402), svg: vector },
  });
  draw({ card, width: 60 });
  expect(shown()).toEqual([address(102)]);
  endPicture('load');
  screen.rerender(tile({ card, thumbnail: false, imageSize: 'large' }));
  expect(shown().slice(0, 2)).toEqual([address(102), address(402)]);

  // A list may hand the view on.
  const other = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { size402: '/other.png' },
  });
  screen.rerender(tile({ card: other, thumbnail: false, imageSize: 'large' }));
  expect(shown()).toEqual(['/other.png']);
});

test('a large card keeps its picture when its page can’t be had', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const card = aCard(aTemplate('player', 'newest', { models: undefined }), { images: { ...images, svg } });
  draw({ card, thumbnail: false });
  const { onError, onLoadEnd } = screen.UNSAFE_getByType(WebPage).props;
  act(() => {
    onError(new Error('No connection'));
    onLoadEnd();
  });
  act(() => jest.advanceTimersByTime(3000));
  expect(shown()).toContain('/402.png');
});

test('without a template nothing is drawn', () => {
  draw({ card: { uuid: 'u1' } });
  expect(screen.toJSON()).toBeNull();
});
