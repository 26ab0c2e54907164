import { fireEvent, screen } from '@testing-library/react-native';
import type { CraftingSlot } from '@/data/records';
import { viewPackSummary } from '@/routes/packs';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import OpenPackStatistics from '../OpenPackStatistics';
import OpenPackContent from '.';

jest.mock('@/routes/packs', () => ({
  ...jest.requireActual('@/routes/packs'),
  viewPackSummary: jest.fn(),
}));

test('a crafted item is revealed from the store, and its summary offers no further pack', async () => {
  const { connection, store, user } = await startSignedIn();
  const { items, catalogue } = connection.world;
  const card = items.mintCard(catalogue.cardTemplates[0]?.id ?? 0, user.id, 'craft');
  const title = catalogue.cardTemplate(card.cardTemplateId).title;
  const revealed = { cards: [{ ...card, isNewCardTemplate: true }], stickers: [] };
  store.dispatch({ type: 'nuvramobile/screens/crafting/Home/SET_REVEALED', payload: revealed });
  const slot = { id: 1, plan: { name: 'Epic Player' } } as CraftingSlot;

  renderScreen(<OpenPackContent componentId="deck" slot={slot} />, store);
  expect(await screen.findByText(title)).toBeTruthy();
  fireEvent.press(screen.getByText('SKIP TO SUMMARY'));
  const [from, summary] = jest.mocked(viewPackSummary).mock.lastCall ?? [];
  expect([from, summary?.craftPrize]).toEqual(['deck', revealed.cards[0]]);
  screen.unmount();

  if (!summary) throw new Error('No summary');
  renderScreen(<OpenPackStatistics componentId="summary" {...summary} />, store);
  expect(await screen.findByText('Crafting Summary')).toBeTruthy();
  for (const text of ['Epic Player', title, /^NEW! \+\d+$/]) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(/ANOTHER/)).toBeNull();
});

test('cards are revealed with what they brought along when their templates can not be read', async () => {
  const { connection, store, user } = await startSignedIn();
  const { items, catalogue } = connection.world;
  const card = items.whole(items.mintCard(catalogue.cardTemplates[0]?.id ?? 0, user.id), user.id);
  await connection.dev('fault', { path: 'card-template*', kind: 'refuse' });
  const [packTemplate] = catalogue.packTemplates;
  if (!packTemplate) throw new Error('No pack');
  const contents = { cards: [card], stickers: [] };
  renderScreen(<OpenPackContent componentId="deck" contents={contents} packTemplate={packTemplate} />, store);
  expect(await screen.findByText(card.cardTemplate?.title ?? '-', {}, { timeout: 4000 })).toBeTruthy();
});
