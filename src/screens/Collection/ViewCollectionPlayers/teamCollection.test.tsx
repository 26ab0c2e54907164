/*
 * Covers the two groupings behind a team's pages, by player and by tier, with small made-up cards,
 * and then walks through the pages in the running app. The last test first arranges which cards
 * the user owns, since that decides what a press opens.
 */
import { screen } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import type { CardTemplate } from '@/data/records';
import { screen as layout, push, selectTab } from '@/navigation/navigator';
import { LIBRARY_ROOT } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { tierSections } from '../ViewTeamCollection/tiers';
import { playersOf } from './players';

/**
 * The player's id is the character code of the handle's first letter, so cards with the same
 * handle share a player: 'A' is 65. Without a handle the card has no player.
 */
const card = (id: number, handle?: string, tier = 'Common') =>
  ({
    id,
    treatment: { tier },
    player: handle && { id: handle.charCodeAt(0), handle },
  }) as unknown as CardTemplate;

test('each player has a percentage of owned cards, and the card without a player is the team card', () => {
  const templates = [
    card(1, 'A'),
    card(9),
    card(2, 'A'),
    card(3, 'B'),
    card(4, 'A'),
    card(5, 'A'),
    card(6, 'B'),
  ];
  // The user has one copy, 20, of template 2. Player A has templates 1, 2, 4 and 5, hence 1 of 4.
  const { players, teamCard } = playersOf(templates, { 2: [20] });
  expect(players.map(({ player, percentage }) => [player.handle, percentage])).toEqual([
    ['A', 25],
    ['B', 0],
  ]);
  expect(teamCard?.id).toBe(9);
});

test('a player’s cards are sorted by tier, starting with common ones', () => {
  const tiers = ['Uncommon', 'Tier 2 Epic', 'Common', 'Tier 1 Superior'];
  // A card's id is its index in the list, so the owned id 2 is the 'Common' card.
  const sections = tierSections(
    tiers.map((tier, id) => card(id, 'A', tier)),
    { 2: [5] },
  );
  expect(sections.map(({ title, percentage }) => `${title} ${percentage}`)).toEqual([
    'Common 100',
    'Tier 1 Superior 0',
    'Tier 2 Epic 0',
    'Uncommon 0',
  ]);
});

test('a team’s page opens the team card and its players, and a player’s page opens the cards', async () => {
  const { connection, user } = await openApp(() => selectTab(MAIN_TABS, 'LibraryTab'));
  const { catalogue, items } = connection.world;
  const { collections, cardTemplate } = catalogue;
  const team = collections.find(({ collection }) => collection.properties.types[0] === 'team_primary');
  const [first] = (team?.cardTemplateIds ?? []).map(cardTemplate);
  if (!team || !first?.player) throw new Error('No team');
  const props = { collectionId: team.collection.id };
  const teamCard = team.cardTemplateIds.map(cardTemplate).find(({ player }) => !player);
  if (!teamCard) throw new Error('No card of the team');
  // Exactly one copy of the team card is left, whatever the user had before, so that its tile
  // opens an owned card.
  for (const card of items.cards.copies(user.id, teamCard.id)) items.cards.remove(card);
  items.mintCard(teamCard.id, user.id);
  // Without a copy of this card, its tile is labelled NEED and leads to the page for acquiring it.
  for (const card of items.cards.copies(user.id, first.id)) items.cards.remove(card);
  await settle(() => push(LIBRARY_ROOT, layout('nuvra.collection.screens.ViewCollectionPlayers', props)));
  await press(new RegExp(`^${teamCard.team?.name}, `));
  await press('Item Info');
  // Two presses lead back to the team's page, where the player's row can be found.
  await press('Close');
  await press('Close');

  await press(new RegExp(first.player.handle));
  await screen.findByText(/^\d+\/\d+ Collected$/);
  await press(new RegExp(`^${first.player.handle}, .*NEED$`));
  await screen.findByRole('heading', { name: 'Acquire Card' });
});
