import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card, CardHistoryEntry } from '@/data/records';
import { viewCardDetails, viewSticker, viewStickerDetails } from '@/routes/collection';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { itemFacts } from './itemFacts';

test.each<[parts: Partial<Card>, mint: string, isPremium: boolean]>([
  [{ mintBatch: 'A', mintNumber: 100 }, 'A100', true],
  [{ mintBatch: 'A', mintNumber: 101 }, 'A101', false],
  [{ mintBatch: 'B', mintNumber: 1 }, 'B1', false],
  [{ mintBatch: 'a', mintNumber: 5 }, 'a5', false],
  [{ mintBatch: 'A' }, 'A1000', false],
])('the mint of %j', (parts, mint, isPremium) => {
  expect(itemFacts(parts)).toMatchObject({ mint, isPremium });
});

test('the transaction that made the token, from a list or an object of entries', () => {
  const entries = [
    { type: 'mint' },
    { type: 'eth-created', ethTransaction: '0x1' },
    { type: 'eth-created', ethTransaction: '0x2' },
  ] as CardHistoryEntry[];
  const creation = (parts: object) => itemFacts(parts).creation;
  expect(creation({ ethStatus: 'created', history: entries })).toBe('0x1');
  expect(creation({ ethStatus: 'created', history: { ...entries } })).toBe('0x1');
  expect(creation({ ethStatus: 'creating', history: entries })).toBeUndefined();
  expect(creation({ ethStatus: 'created' })).toBeUndefined();
});

test("another user's card, of a streamer: its facts come after a failure too", async () => {
  const { connection, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const streamerOf = (card: Card) => catalogue.cardTemplate(card.cardTemplateId).streamer;
  const card = [...items.cards.all()].find((one) => one.userId && one.userId !== user.id && streamerOf(one));
  if (!card) throw new Error('Nobody else has a card');
  await connection.dev('fault', { path: `cards/${card.id}`, kind: 'drop', times: 2 });
  await settle(() => viewCardDetails(card.id));
  await screen.findByText('We couldn’t load this.');
  await press('TRY AGAIN');
  await screen.findByText(card.uuid);
  expect(screen.getByRole('heading', { name: streamerOf(card)?.handle })).toBeTruthy();
});

test('a card that shows a thing is called by its name', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const template = catalogue.cardTemplates.find(({ insert }) => insert);
  const { id } = items.mintCard(template?.id ?? 0, user.id);
  await settle(() => viewCardDetails(id));
  await screen.findByRole('heading', { name: template?.insert?.name });
});

test('a sticker can be left while it loads, and its info leads to what has made its token', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const { connection, user } = await openApp(() => undefined);
  const sticker = connection.world.items.stickers
    .of(user.id)
    .find(({ ethStatus }) => ethStatus === 'created');
  if (!sticker) throw new Error('No sticker with a token');
  const place = { stickerId: sticker.id, stickerTemplateId: sticker.stickerTemplateId };
  const answer = holdNextAnswer('/stickers');
  await settle(() => viewSticker(place));
  await press('Close');
  await settle(() => viewStickerDetails(place));
  screen.getByRole('progressbar', { name: 'Loading' });
  expect(screen.queryByText('STICKER ID')).toBeNull();
  await settle(answer);
  await screen.findByText(sticker.uuid);
  await press('VIEW TOKEN');
  const transaction = Object.values(sticker.history ?? {}).find(({ type }) => type === 'eth-created');
  expect(open).toHaveBeenCalledWith(expect.stringMatching(new RegExp(`/tx/${transaction?.ethTransaction}$`)));
});

test('a sticker with its info; one that has been given away says so', async () => {
  const { connection, user } = await openApp(() => undefined);
  const sticker = connection.world.items.stickers.of(user.id).find(({ status }) => status === 'available');
  if (!sticker) throw new Error('No sticker');
  const { id: stickerId, stickerTemplateId } = sticker;
  await settle(() => viewSticker({ stickerId, stickerTemplateId }));
  await press('Item Info');
  await screen.findByText(sticker.uuid);
  await press('Close');
  await press('List on Market');
  await screen.findByLabelText('LIST PRICE');
  await press('Close');

  await settle(() => viewStickerDetails({ stickerId: -1, stickerTemplateId }));
  await screen.findByText('You no longer have this sticker.');
});

test('a sticker that came after its like had been read has not gone', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { stickers, mintSticker } = connection.world.items;
  const [first] = stickers.of(user.id);
  if (!first) throw new Error('No sticker');
  const { id, stickerTemplateId } = first;
  await settle(() => viewSticker({ stickerId: id, stickerTemplateId }));
  await press('Close');

  const { id: stickerId } = mintSticker(stickerTemplateId, user.id);
  const answer = holdNextAnswer('collections/');
  userItemsChanged();
  await settle(() => viewSticker({ stickerId, stickerTemplateId }));
  expect(screen.queryByText('You no longer have this sticker.')).toBeNull();
  await settle(answer);
  await screen.findByRole('button', { name: 'Item Info' });
});
