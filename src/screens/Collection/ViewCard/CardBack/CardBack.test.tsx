/*
 * Checks when the back of a card takes up new data, how tall it gets, and that it stays empty
 * without data. The cards are minted in a seeded service world that the tests share, then passed
 * to the component directly, without a store or requests.
 */
import { createService } from '@service/createService';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Card } from '@/data/records';
import { CardBack } from '.';

const { catalogue, items } = createService({ seed: 'backs' }).world;

/**
 * Mints a card from the first template in category 1 that fits. The clone cuts the card loose from
 * the service's own records, so the tests hold a fixed snapshot.
 */
function mint(isFit: (template: (typeof catalogue.cardTemplates)[number]) => boolean): Card {
  const template = catalogue.cardTemplates.find((one) => one.categoryId === 1 && isFit(one));
  return structuredClone(items.whole(items.mintCard(template?.id ?? 0)));
}
const player = mint(({ cardType, properties }) => cardType === 'player' && properties.season === '2022');
const team = mint(({ cardType, properties }) => cardType === 'team' && properties.season === '2022');

const tab = (name: string) => screen.getByRole('tab', { name });

test('the back ignores changes of the card until the width changes, but shows another card immediately', () => {
  const { rerender } = render(<CardBack card={player} width={300} />);
  expect(screen.getByText('ACCURACY')).toBeTruthy();

  // The same card with one more history entry, as a refetch might deliver it.
  const newer = {
    ...player,
    history: [...(player.history ?? []), { type: 'pack', created: '2022-01-01T12:00:00Z' }],
  };
  // The width is still 300, so the new entry must not appear yet, even after switching tabs.
  rerender(<CardBack card={newer} width={300} />);
  fireEvent.press(tab('HISTORY'));
  expect(tab('HISTORY').props.accessibilityState).toMatchObject({ selected: true });
  expect(screen.queryByText('ACCURACY')).toBeNull();
  expect(screen.getByText('Minted & registered on Nuvra.')).toBeTruthy();
  // The tab itself did change, so the absence of this line shows that the old card's data is still
  // in use.
  expect(screen.queryByText('Acquired from a pack.')).toBeNull();

  // Going from 300 to 200 makes the back take up the newer card.
  rerender(<CardBack card={newer} width={200} />);
  expect(screen.getByText('Acquired from a pack.')).toBeTruthy();
  // The width stays at 200 this time: a different card is enough by itself.
  rerender(<CardBack card={team} width={200} />);
  expect(screen.getByText(team.cardTemplate?.title ?? '')).toBeTruthy();
});

// At a width of 300 this back is 500 tall by itself. A front of 450 limits it to 450.
test.each([
  ['has its own height without a front', undefined, 500],
  ['is no taller than the front', 450, 450],
])('a back with a filled frame %s', (_, frontHeight, height) => {
  const card = mint(({ cardType, properties }) => cardType === 'team' && properties.season === '2020');
  render(<CardBack card={card} width={300} frontHeight={frontHeight} />);
  expect(screen.toJSON()).toHaveStyle({ width: 300, height });
});

test('there is no back without a card or its template', () => {
  render(<CardBack />);
  expect(screen.toJSON()).toBeNull();
  // A card can come without its template, and the back has nothing to draw from then.
  render(<CardBack card={{ ...player, cardTemplate: undefined }} />);
  expect(screen.toJSON()).toBeNull();
});
