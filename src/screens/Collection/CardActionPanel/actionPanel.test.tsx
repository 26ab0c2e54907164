import { screen, waitFor } from '@testing-library/react-native';
import type { Card } from '@/data/records';
import { screen as screenOf } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { ActionPanel } from './ActionPanel';

async function openPanel(isWanted: (card: Card) => boolean) {
  const app = await openApp(() => undefined);
  const card = app.connection.world.items.cards.of(app.user.id).find(isWanted);
  if (!card) throw new Error('No such card');
  await settle(() => openOverlay(screenOf('nuvra.collection.screens.CardActionPanel', { cardId: card.id })));
  return { ...app, card };
}

const ROWS =
  /^(Sell Back|Card Already|List on|Remove from|Create Ethereum|Tokenizing|Send to|Retrieve|Processing)/;
const rows = async () => (await screen.findAllByText(ROWS)).map(({ props }) => props.children);

test.each<[isWanted: (card: Card) => boolean, offered: string[]]>([
  [
    ({ ethStatus, status, signatureImage }) =>
      ethStatus === 'none' && status === 'available' && !signatureImage,
    ['List on Market', 'Create Ethereum Token'],
  ],
  [({ ethStatus }) => ethStatus === 'creating', ['List on Market', 'Tokenizing...']],
  [({ status }) => status === 'eth_locking', ['List on Market', 'Processing...']],
  [({ status }) => status === 'eth_locked', ['List on Market', 'Retrieve from Wallet']],
])('what the panel offers: %#', async (isWanted, offered) => {
  await openPanel(isWanted);
  expect(await rows()).toEqual(offered);
});

test('a card is taken off the market', async () => {
  const { card, store } = await openPanel(({ isMarketList }) => isMarketList);
  await press('Remove from Market');
  await waitFor(() =>
    expect(store.getState().notifications.map(({ title }) => title)).toEqual(['Successfully Removed']),
  );
  expect([card.isMarketList, card.status]).toEqual([false, 'available']);
  expect(screen.queryByText('Remove from Market')).toBeNull();
});

test('the panel of a sticker offers the market alone', async () => {
  const { connection, store, user } = await startSignedIn();
  const sticker = connection.world.items.stickers.of(user.id).find(({ status }) => status === 'available');
  if (!sticker) throw new Error('No sticker');
  const { id, stickerTemplateId } = sticker;
  renderScreen(
    <ActionPanel componentId="panel" stickerId={id} stickerTemplateId={stickerTemplateId} />,
    store,
  );
  expect(await rows()).toEqual(['List on Market']);
});
