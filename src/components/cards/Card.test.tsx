/*
 * Renders `Card` with various templates, sizes and states, and checks the image URLs, texts and
 * component props in the resulting tree. Images don't load by themselves here: a test fires `load`
 * or `error` on a `PlatformImage`, and `Image.prefetch` is mocked. Tests of reused list views
 * render one tile and then rerender it with other props, so that component state survives between
 * the steps. The query client is shared, so its cache is cleared after each test.
 */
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
import { CardVideo } from './faces/CardVideo';
import { LayeredCardFace } from './faces/LayeredCardFace';

/**
 * The children of a text can be a string or an array, so both are flattened and joined: `['x', 2]`
 * becomes 'x2', and 'NEED' stays as it is.
 */
const texts = () => screen.queryAllByText(/./).map((text) => [text.props.children].flat().join(''));
const shown = () => imagesIn(screen.toJSON());
/**
 * Separate from `renderCard`, so that `rerender` can pass the same tree with other props. Without
 * the same wrapper, React would mount a new card and lose the state under test.
 */
const tile = (props: CardProps) => (
  <QueryClientProvider client={queryClient}>
    <Card {...props} />
  </QueryClientProvider>
);
const renderCard = (props: CardProps) => render(tile(props));
/**
 * The query throws unless there is exactly one `PlatformImage`, so this suits only cards that show
 * a single image.
 */
const endImage = (how: 'load' | 'error') => fireEvent(screen.UNSAFE_getByType(PlatformImage), how);

const images = { size102: 'http://x/102.png', size201: 'http://x/201.png', size402: 'http://x/402.png' };
const svg = { size200: 's200', size400: 's400', size600: 's600', full: 'sFull' };

// Images never finish preloading, unless a test changes this.
beforeEach(() => {
  // Also replaces an implementation that an earlier test may have set on the same spy.
  jest.spyOn(Image, 'prefetch').mockReturnValue(new Promise(() => {}));
});

afterEach(() => {
  // Unmounts the cards before the cache is cleared, so that no mounted card still observes a
  // removed query.
  cleanup();
  queryClient.clear();
  jest.useRealTimers();
});

test('a new card shows its rendered image with label and count', () => {
  renderCard({ card: aCard(aTemplate('player', 'newest'), { images }), count: 100, label: 'NEED' });
  // Without a `width`, the card is 300 wide, which leads to the 402 image. A tile of width 60 gets
  // the 102 one in a test below.
  expect(shown()).toEqual(['/402.png']);
  expect(texts()).toEqual(['NEED', 'x99+']);
});

test('if its image fails to load, a card shows its name, mint number and count', () => {
  const cardTemplate = aTemplate('player', 'newest');
  renderCard({ card: aCard(cardTemplate, { images }), count: 2 });
  endImage('error');
  expect(shown()).toEqual([]);
  // The count comes first because the marks are rendered before the face, which adds the name and
  // mint number in place of the image.
  expect(texts()).toEqual(['x2', cardTemplate.player?.handle, 'A12']);
});

test('two tiles with the same image both show their texts once it has loaded', () => {
  const cardTemplate = aTemplate('player', 'full_minimal');
  render(
    <>
      <Card card={aCard(cardTemplate)} />
      <Card card={aCard(cardTemplate)} />
    </>,
  );
  expect(texts()).toEqual([]);
  // Both images have the same URL, but each view gets its own event, so neither tile may depend on
  // the other one's.
  for (const image of screen.UNSAFE_getAllByType(PlatformImage)) fireEvent(image, 'load');
  expect(texts()).toEqual(['A12', 'A12']);
});

test('an image that failed to load is requested again when the service has recovered', () => {
  renderCard({ card: aCard(aTemplate('player', 'newest'), { images }) });
  endImage('error');
  expect(shown()).toEqual([]);
  act(notifyServiceRecovered);
  expect(shown()).toEqual(['/402.png']);
});

test('a view that a list reuses for other cards forgets that an image failed', () => {
  const [first, second] = ['/one.png', '/two.png'].map((size201) =>
    aCard(aTemplate('player', 'newest'), { images: { size201 } }),
  );
  renderCard({ card: first });
  endImage('error');
  // The same view goes from the first card to the second and back. If it remembered the failure by
  // URL, the first image would stay hidden at the end.
  screen.rerender(tile({ card: second }));
  screen.rerender(tile({ card: first }));
  expect(shown()).toEqual(['/one.png']);
});

test('a card without an image shows its name', () => {
  const cardTemplate = aTemplate('team', 'newest', { images: undefined });
  renderCard({ card: { cardTemplate } });
  expect(texts()).toEqual([cardTemplate.team?.name]);
});

test.each([
  ['in a list shows no web page', { thumbnail: true }, undefined],
  ['without an SVG image shows no web page', { thumbnail: false, card: { images } }, undefined],
  [
    'that is large shows a web page',
    { thumbnail: false },
    /\/svg-preview\.html\?level=3&platform=ios&size=large&uuid=u1$/,
  ],
])('a new card %s', (_, { thumbnail, card }: { thumbnail: boolean; card?: object }, page) => {
  // Without models, the SVG image alone decides whether there is a web page, since a 3D model
  // would lead to one too. `card` is spread last, so the second case replaces `images` and thereby
  // drops the SVG image.
  const whole = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { ...images, svg },
    level: 3,
    ...card,
  });
  renderCard({ card: whole, thumbnail, label: 'NEED' });
  const [web] = screen.UNSAFE_queryAllByType(WebPage);
  if (page) expect(web?.props.url).toMatch(page);
  else expect(web).toBeUndefined();
  // `CardPage` replaces the marks as well as the image, so the label is missing when a web page is
  // shown.
  expect(texts()).toEqual(page ? [] : ['NEED']);
});

test('an old card in a list shows its rendered image, even if it has an SVG image', () => {
  const cardTemplate = aTemplate('player', 'full', { blastStats: undefined });
  const card = aCard(cardTemplate, { images: { ...images, svg } });
  renderCard({ card });
  // The URL is made from the template's uuid. The card's own `images`, including the SVG image,
  // are not used for old seasons.
  expect(shown()).toEqual([`/card-template/render/402x670/${cardTemplate.uuid}.png`]);
  expect(texts()).toEqual([]);
  endImage('load');
  expect(texts()).toEqual(['A12']);
});

test('a large old card shows its rendered image until its background and all available layers have loaded', async () => {
  jest.useFakeTimers();
  const cardTemplate = aTemplate('player', 'full_2019');
  const renderedImage = `/card-template/render/402x670/${cardTemplate.uuid}.png`;
  const background = cardTemplate.treatment.images.find(({ name }) => name === 'background')?.url ?? 'none';
  let hasBackground = false;
  jest.spyOn(Image, 'prefetch').mockImplementation(async (url) => {
    // Two kinds of failure: the background resolves to `false` until the service recovers, while
    // flags always reject. The first must hold back the layers, but the second must not.
    if (String(url).endsWith(background)) return hasBackground;
    if (String(url).includes('/flags/')) throw new Error('Missing');
    return true;
  });
  renderCard({ card: aCard(cardTemplate, { isGhost: true }), thumbnail: false });
  // An empty async `act` lets the pending prefetch promises settle and their state updates render.
  await act(async () => {});
  expect(shown()).toEqual([renderedImage]);

  hasBackground = true;
  await act(async () => notifyServiceRecovered());
  // This comes from the card's `isGhost`, not from the `ghost` prop of `Card`, which isn't set
  // here.
  expect(screen.UNSAFE_getByType(LayeredCardFace).props.ghost).toBe(true);
  // The rendered image stays for a moment after the layers appear, so the card is never blank
  // during the change. It is gone once 1000 ms have passed.
  expect(shown()).toContain(renderedImage);
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).not.toContain(renderedImage);
  expect(screen.getByText(cardTemplate.player?.handle ?? '')).toBeTruthy();
});

test('on a large clip card, a tap plays the video, and the next one shows the card again', () => {
  jest.useFakeTimers();
  const card = aCard(aTemplate('player', 'csgo_clip'));
  renderCard({ card, thumbnail: false });
  // Searches the tree again on each call, because a view found earlier could hold outdated props.
  const isPlaying = () => screen.UNSAFE_getAllByType(VideoView)[0]?.props.autoplay;
  expect(isPlaying()).toBe(false);
  // The button is there because `thumbnail` is false: a plain tile in a list is returned without
  // `CardClipToggle`. Its label says what the next tap does, so it changes after each one.
  fireEvent.press(screen.getByLabelText('Play clip'));
  expect(isPlaying()).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByLabelText('Show card'));
  expect(isPlaying()).toBe(false);
});

test.each([true, false])('a video plays only while its screen is on top: %s', (isShown) => {
  const instance = addScreenInstance(screenLayout('nuvra.home.screens.home'), true);
  render(
    <ScreenContext value={{ instance, isShown }}>
      <CardVideo source="/video.mp4" />
    </ScreenContext>,
  );
  expect(screen.UNSAFE_getByType(VideoView).props.autoplay).toBe(isShown);
});

test('a card with only the id of its template loads the template', async () => {
  const service = startService();
  createBareStore();
  await service.signIn();
  // Taken from the service's own catalogue, so that the id in the card is one that the service can
  // answer.
  const template = service.world.catalogue.cardTemplates.find(({ cardType }) => cardType === 'team');
  renderCard({ card: { cardTemplateId: template?.id }, width: 100 });
  // Until the template has loaded, a frame takes up the space of the card.
  expect(screen.toJSON()).toHaveStyle({ width: 96, height: 136, margin: 2 });
  await waitFor(() => expect(shown()).toHaveLength(1));
  expect(shown()[0]).toContain(template?.uuid);
});

test('a tile that can be pressed is a button with the card’s name', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const cardTemplate = aTemplate('player', 'newest');
  renderCard({
    card: aCard({ ...cardTemplate, treatment: { ...cardTemplate.treatment, tier: 'Tier 1 Superior' } }),
    onPress,
  });
  // The name has the tier without its 'Tier 1' prefix. There is no label or count, so nothing
  // follows the mint number.
  fireEvent.press(screen.getByRole('button', { name: `${cardTemplate.player?.handle}, Superior, A12` }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['a web page', svg],
  ['an image', undefined],
])('a large card that is shown as %s starts with the image that its tile has just shown', (what, vector) => {
  // The case's name is part of the URL, as in '/an image-102.png', so the two cases have no image
  // in common.
  const imageUrl = (size: number) => `/${what}-${size}.png`;
  const card = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { size102: imageUrl(102), size201: imageUrl(201), size402: imageUrl(402), svg: vector },
  });
  renderCard({ card, width: 60 });
  expect(shown()).toEqual([imageUrl(102)]);
  // The small image has to finish loading first, since the large card starts with an image that
  // was really shown.
  endImage('load');
  screen.rerender(tile({ card, thumbnail: false, imageSize: 'large' }));
  // The small image comes first as a placeholder, followed by the large one. `slice` ignores
  // further images.
  expect(shown().slice(0, 2)).toEqual([imageUrl(102), imageUrl(402)]);

  // A list may reuse the view for another card.
  const other = aCard(aTemplate('player', 'newest', { models: undefined }), {
    images: { size402: '/other.png' },
  });
  screen.rerender(tile({ card: other, thumbnail: false, imageSize: 'large' }));
  // The exact match means that neither the placeholder nor the large image of the previous card is
  // left.
  expect(shown()).toEqual(['/other.png']);
});

test('a large card keeps its image if its web page can’t be loaded', () => {
  jest.useFakeTimers();
  // Keeps the expected error out of the test output, for one call only.
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const card = aCard(aTemplate('player', 'newest', { models: undefined }), { images: { ...images, svg } });
  renderCard({ card, thumbnail: false });
  const { onError, onLoadEnd } = screen.UNSAFE_getByType(WebPage).props;
  // `onLoadEnd` follows `onError`, so the end of loading must not count as success and remove the
  // image.
  act(() => {
    onError(new Error('No connection'));
    onLoadEnd();
  });
  // Leaves time for a delayed removal of the image, which would otherwise go unnoticed.
  act(() => jest.advanceTimersByTime(3000));
  expect(shown()).toContain('/402.png');
});

test('a card without a template renders nothing', () => {
  // With neither `cardTemplate` nor `cardTemplateId`, there is nothing to show or load, and a
  // `uuid` doesn't help.
  renderCard({ card: { uuid: 'u1' } });
  expect(screen.toJSON()).toBeNull();
});
