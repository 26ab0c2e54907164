/*
 * Checks which texts and images a relic card shows, depending on its item's rarity, on `fullView`
 * and on the width. The tests share one relic, minted from a catalogue with a fixed seed, and
 * `withRarity` derives variants from it.
 */
import { createService } from '@service/createService';
import { render, screen } from '@testing-library/react-native';
import { VideoView } from '@/platform/VideoView';
import { aCard, aTemplate, imagesIn } from '@/testing/exampleCards';
import { RelicFace } from './RelicFace';

const { catalogue, items } = createService({ seed: 'relics' }).world;
const template = catalogue.cardTemplates.find(({ cardType }) => cardType === 'relic');
const relic = template && items.mintCard(template.id).relic;
// Stops the whole suite early if there is nothing to test, and lets TypeScript treat both values
// as present below.
if (!template || !relic) throw new Error('The catalogue has no relic');

const { csgoItem, tournament } = relic.csgo;
/**
 * Copies each level down to the rarity, so the shared relic stays unchanged for the other tests.
 */
const withRarity = (rarity: string) => ({
  ...relic,
  name: 'Lucky',
  csgo: { tournament, csgoItem: { ...csgoItem, csgoSkin: { ...csgoItem.csgoSkin, rarity } } },
});
/**
 * The pattern skips empty texts. The results follow the render order, so the expected arrays also
 * check that the title comes last.
 */
const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children);
const handle = template.player?.handle;

test('a card shows its player only if the item was used in a game; `fullView` adds the location and wear', () => {
  const unused = aCard(template, { relic: withRarity('non-game_used,_unredeemed_relics') });
  const used = aCard(template, { relic: withRarity('') });
  const { rerender } = render(<RelicFace card={unused} />);
  expect(texts()).toEqual(['"Lucky"']);
  rerender(<RelicFace card={unused} fullView />);
  expect(texts()).toEqual(['"Lucky"']);
  rerender(<RelicFace card={used} />);
  expect(texts()).toEqual([handle, '"Lucky"']);
  rerender(<RelicFace card={used} fullView />);
  expect(texts()).toEqual([handle, 'LOCATION', tournament.name, 'WEAR QUALITY', '1', '"Lucky"']);
});

test('cards that are at least 200 points wide show all details, and narrower ones don’t', () => {
  const used = aCard(template, { relic: withRarity('') });
  // `fullView` is left out here, so the width decides: 122 is below the limit of 200, and 220 is
  // above it.
  render(<RelicFace card={used} width={122} />);
  expect(screen.queryByText('LOCATION')).toBeNull();
  screen.rerender(<RelicFace card={used} width={220} />);
  expect(screen.getByText('LOCATION')).toBeTruthy();
});

test('without a video, the item’s image is shown', () => {
  const image = csgoItem.csgoSkin.images[0]?.url;
  // `fullView` asks for a video, but the component falls back to the picture if the relic has
  // none.
  render(<RelicFace card={aCard(template, { relic })} fullView />);
  expect(screen.UNSAFE_queryAllByType(VideoView)).toEqual([]);
  expect(imagesIn(screen.toJSON())).toContain(image);
});

test('a template without an owned copy shows its player and handle instead of the item', () => {
  const cardTemplate = aTemplate('relic', 'standard');
  // Without a `relic`, there is no item name to show, so the handle is the only text left.
  render(<RelicFace card={{ cardTemplate }} />);
  expect(texts()).toEqual([cardTemplate.player?.handle]);
  expect(imagesIn(screen.toJSON()).join()).toContain('/art/player/');
});
