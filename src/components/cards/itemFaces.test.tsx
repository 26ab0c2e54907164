/*
 * Renders cards, stickers and packs through the components that choose a face for them, and checks
 * which component, label, opacity and image come out. The items come from a service with a fixed
 * seed, while the cards come from example helpers. Most checks read the rendered tree through
 * `texts`, `imageOpacity` and `imagesIn`, and load or error events are fired by hand. Several
 * tests render more than once, and their queries then refer to the latest render.
 */
import { createService } from '@service/createService';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { aCard, aTemplate, imagesIn } from '@/testing/exampleCards';
import { settle } from '@/testing/settle';
import { skipCooldown } from '@/testing/skipCooldown';
import Card from './Card';
import { CardVideo } from './faces/CardVideo';
import { LayeredCardFace } from './faces/LayeredCardFace';
import { RenderedCardFace } from './faces/RenderedCardFace';
import { ItemFace } from './ItemFace';
import { PackTemplateImage } from './PackTemplateImage';
import { RenderedItemFace } from './RenderedItemFace';
import { StickerView } from './StickerView';
import { ItemImage } from './tile/ItemImage';

const { catalogue, items } = createService({ seed: 'items' }).world;
const [stickerTemplate] = catalogue.stickerTemplates;
const [pack] = catalogue.packTemplates;
// Stops early with a clear message, and lets TypeScript treat both templates as defined in the
// tests below.
if (!stickerTemplate || !pack) throw new Error('The catalogue is empty');
const fullSticker = { ...items.mintSticker(stickerTemplate.id), isMarketList: true };

const svg = { size200: 's200', size400: 's400', size600: 's600', full: 'sFull' };
/**
 * The pattern matches any text with at least one character, so an empty list means that no words
 * are shown.
 */
const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
/**
 * The style may be nested or an array, so it is flattened first. A style without an opacity counts
 * as fully opaque.
 */
const imageOpacity = () => StyleSheet.flatten(screen.UNSAFE_getByType(ItemImage).props.style).opacity ?? 1;

test('cards with an SVG image are shown by `Card`, except for streamers', () => {
  const card = aCard(aTemplate('player', 'newest'), { images: { svg } });
  render(<ItemFace card={card} width={100} need />);
  expect(screen.UNSAFE_getByType(Card).props).toMatchObject({ imageSize: 'large', label: 'NEED' });
  render(<RenderedItemFace card={card} width={100} ghost label="THEY NEED" />);
  expect(screen.UNSAFE_getByType(Card).props).toMatchObject({
    label: 'THEY NEED',
    ghost: true,
  });
  // Without `images` on the card, `isSvgCard` returns false even though the template is the same.
  render(<ItemFace card={{ cardTemplate: card.cardTemplate }} width={100} />);
  expect(screen.UNSAFE_queryAllByType(Card)).toEqual([]);
  // This streamer has the same SVG images as the player above, so only its card type makes the
  // difference.
  render(<ItemFace card={aCard(aTemplate('streamer', 'newest'), { images: { svg } })} width={100} />);
  expect(screen.UNSAFE_queryAllByType(Card)).toEqual([]);
});

test('a press plays a streamer’s clip once, and another press stops it', async () => {
  render(<ItemFace card={aCard(aTemplate('streamer', 'streamer_clips'))} width={100} />);
  // Looks up the clip again on each call, because its props change after a press.
  const clip = () => screen.UNSAFE_getByType(CardVideo).props;
  const press = (name: string) => {
    skipCooldown();
    fireEvent.press(screen.getByRole('button', { name }));
  };
  expect(clip().autoplay).toBe(false);
  press('Play clip');
  expect(clip().autoplay).toBe(true);
  // Calls the handler directly in place of a video that plays to its end. The next press finds the
  // "Play clip" button again.
  await settle(() => clip().onEnd?.());
  expect(clip().autoplay).toBe(false);
  press('Play clip');
  // While the clip plays, the button is named "Show card", so finding it by that name also checks
  // the label.
  press('Show card');
  expect(clip().autoplay).toBe(false);
});

test('a missing card is a ghost, unless `solidGhost` is set', () => {
  const card = aCard(aTemplate('player', 'full'), { isGhost: true });
  render(<ItemFace card={card} width={100} />);
  // A function, so that it reads the latest render and not the first one.
  const isGhost = () => screen.UNSAFE_getByType(LayeredCardFace).props.ghost;
  expect(isGhost()).toBe(true);
  render(<ItemFace card={card} width={100} solidGhost />);
  expect(isGhost()).toBe(false);
  // In this component `ghost` is a prop of its own, and `solidGhost` has to win over it too.
  render(<RenderedItemFace card={card} width={100} ghost solidGhost />);
  expect(screen.UNSAFE_getByType(RenderedCardFace).props.ghost).toBe(false);
});

// The columns after the props are the expected words, the image's opacity and whether a badge is
// shown. The count of 100 is just past the limit for exact numbers, hence "x99+".
test.each([
  ['owned', { fullSticker, count: 100 }, ['x99+'], 1, true],
  ['listed by the user', { fullSticker, listing: true }, [], 1, false],
  ['missing', { ghost: true }, ['NEED'], 0.4, false],
  ['missing in a trade', { ghost: true, label: 'THEY NEED' }, ['THEY NEED'], 0.4, false],
  ['missing but solid', { ghost: true, solidGhost: true }, [], 1, false],
])(
  'the tile of a sticker that is %s has the right label, opacity and badge',
  (_, props, words, opacity, isMarked) => {
    render(<StickerView stickerTemplate={stickerTemplate} width={100} {...props} />);
    expect(texts()).toEqual(words);
    expect(imageOpacity()).toBe(opacity);
    // The badge is a second `PlatformImage` beside the sticker's own, so counting the images
    // reveals it.
    expect(screen.UNSAFE_getAllByType(PlatformImage)).toHaveLength(isMarked ? 2 : 1);
  },
);

// No `ghost` is passed here: the missing stickers are those without a `fullSticker`.
test.each([
  ['owned', { fullSticker }, [], 1],
  ['missing', { need: true }, ['NEED'], 0.4],
  ['missing but solid', { solidGhost: true }, [], 1],
])('a large sticker that is %s has the right label and opacity', (_, props, words, opacity) => {
  render(<ItemFace stickerTemplate={stickerTemplate} {...props} />);
  expect(texts()).toEqual(words);
  expect(imageOpacity()).toBe(opacity);
});

// The wider tile must load a larger file than the narrow one.
test.each([
  [60, 'main_size200'],
  [290, 'main_size800'],
])('a sticker that is %i points wide shows the image %s', (width, name) => {
  render(<StickerView stickerTemplate={stickerTemplate} width={width} />);
  expect(imagesIn(screen.toJSON())).toEqual([`/art/sticker/${stickerTemplate.id}/${name}.png`]);
});

test('a sticker or pack shows its name until its image has loaded', () => {
  render(<StickerView stickerTemplate={stickerTemplate} />);
  expect(texts()).toEqual([]);
  // The name isn't there on the first render. It appears after the error, and a later load event
  // removes it again.
  fireEvent(screen.UNSAFE_getByType(PlatformImage), 'error');
  expect(texts()).toEqual([stickerTemplate.title]);
  fireEvent(screen.UNSAFE_getByType(PlatformImage), 'load');
  expect(texts()).toEqual([]);
  // With no images there is nothing to wait for, so the name shows at once, along with the label
  // and the count.
  render(<RenderedItemFace pack={{ ...pack, images: [] }} width={120} need count={2} />);
  expect(texts()).toEqual([pack.name, 'NEED', 'x2']);
});

test('a pack shows its image, and in lists a small version of it', () => {
  render(<ItemFace pack={pack} width={120} />);
  expect(imagesIn(screen.toJSON())).toEqual([`/art/pack/${pack.id}/image.png`]);
  render(<RenderedItemFace pack={pack} width={120} />);
  expect(imagesIn(screen.toJSON())).toEqual([`/art/pack/${pack.id}/image_thumb.png`]);
  // A pack without images must not request a picture at all.
  render(<PackTemplateImage packTemplate={{ ...pack, images: [] }} />);
  expect(imagesIn(screen.toJSON())).toEqual([]);
});
