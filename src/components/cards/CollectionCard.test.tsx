/*
 * Checks which badges, labels and names the collection's tiles get for cards, stickers and bare
 * templates. Badge order is tested on `badgesOf` directly, and the other tests render the
 * components and read their props and texts.
 */
import { createService } from '@service/createService';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { aCard, aTemplate } from '@/testing/exampleCards';
import { BADGE_ICONS, badgesOf } from './badges';
import CollectionTemplateCard, { CollectionCard } from './CollectionCard';
import { CardBadges } from './tile/CardBadges';

const { marketBadge, blockchainBadge, rosterBadge } = BADGE_ICONS;
const { catalogue, items } = createService({ seed: 'tiles' }).world;
const cardTemplate = aTemplate('player', 'newest');
/**
 * Reads the `badges` passed to each column instead of the drawn icons. A column without badges
 * adds nothing.
 */
const badges = () => screen.UNSAFE_queryAllByType(CardBadges).flatMap((column) => column.props.badges ?? []);
const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children);

test.each([
  [
    { isMarketList: true, ethStatus: 'created', status: 'ult_team' },
    [marketBadge, blockchainBadge, rosterBadge],
  ],
  [{ marketId: 7 }, [marketBadge]],
  [{}, []],
] as const)('an owned card with %j has the right badges, in order', (state, expected) => {
  // A `marketId` is enough for the market badge, even without `isMarketList`.
  expect(badgesOf(state)).toEqual(expected);
});

test('a card has badges only with `showBadges`', () => {
  const card = aCard(cardTemplate, { isMarketList: true });
  render(<CollectionCard card={card} width={100} showBadges />);
  expect(badges()).toEqual([marketBadge]);
  screen.rerender(<CollectionCard card={card} width={100} />);
  expect(badges()).toEqual([]);
});

test('a listed sticker always has the market badge, and is a button with the sticker’s name', () => {
  const [template] = catalogue.stickerTemplates;
  if (!template) throw new Error('No sticker');
  // The spread makes a new object, so the sticker in the shared world isn't marked as listed.
  const sticker = { ...items.mintSticker(template.id), isMarketList: true };
  const press = jest.fn();
  render(<CollectionCard card={sticker} width={100} handlePress={press} selected />);
  expect(badges()).toEqual([marketBadge]);
  expect(screen.UNSAFE_getAllByType(VectorAnimation)).toHaveLength(1);
  // The pattern fixes the title at the start and the mint number at the end, and leaves open what
  // is between them.
  fireEvent.press(
    screen.getByRole('button', { name: new RegExp(`^${template.title}, .*${sticker.mintNumber}$`) }),
  );
  expect(press).toHaveBeenCalled();
});

test.each([
  [[], ['NEED']],
  [[1], []],
  [[1, 2, 3], ['x3']],
])('a template with the owned copies %j is labeled %j', (ownedCardIds, words) => {
  // No copies make the template a ghost, hence 'NEED'. A single copy needs no count, and three
  // give 'x3'.
  render(<CollectionTemplateCard cardTemplate={{ ...cardTemplate, ownedCardIds }} width={100} />);
  expect(texts()).toEqual(words);
});
