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
])('the mint number of %j is "%s" (premium: %s)', (parts, mint, isPremium) => {
  expect(itemFacts(parts)).toMatchObject({ mint, isPremium });
});

test('the transaction that created the token is found, whether the history is an array or an object', () => {
  const entries = [
    { type: 'mint' },
    { type: 'eth-created', ethTransaction: '0x1' },
    { type: 'eth-created', ethTransaction: '0x2' },
  ] as CardHistoryEntry[];
  const tokenTransaction = (parts: object) => itemFacts(parts).tokenTransaction;
  expect(tokenTransaction({ ethStatus: 'created', history: entries })).toBe('0x1');
  expect(tokenTransaction({ ethStatus: 'created', history: { ...entries } })).toBe('0x1');
  expect(tokenTransaction({ ethStatus: 'creating', history: entries })).toBeUndefined();
  expect(tokenTransaction({ ethStatus: 'created' })).toBeUndefined();
});

test("another user's card of a streamer can be shown, even after a failed attempt", async () => {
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

test('the info of a card without a person is titled with the name of its item', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const template = catalogue.cardTemplates.find(({ insert }) => insert);
  const { id } = items.mintCard(template?.id ?? 0, user.id);
  await settle(() => viewCardDetails(id));
  await screen.findByRole('heading', { name: template?.insert?.name });
});

test('a sticker can be closed while it loads, and its info links to the transaction that created its token', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  const { connection, user } = await openApp(() => undefined);
  const sticker = connection.world.items.stickers
    .of(user.id)
    .find(({ ethStatus }) => ethStatus === 'created');
  if (!sticker) throw new Error('No sticker with a token');
  const ids = { stickerId: sticker.id, stickerTemplateId: sticker.stickerTemplateId };
  const respond = holdNextAnswer('/stickers');
  await settle(() => viewSticker(ids));
  await press('Close');
  await settle(() => viewStickerDetails(ids));
  screen.getByRole('progressbar', { name: 'Loading' });
  expect(screen.queryByText('STICKER ID')).toBeNull();
  await settle(respond);
  await screen.findByText(sticker.uuid);
  await press('VIEW TOKEN');
  const transaction = Object.values(sticker.history ?? {}).find(({ type }) => type === 'eth-created');
  expect(open).toHaveBeenCalledWith(expect.stringMatching(new RegExp(`/tx/${transaction?.ethTransaction}$`)));
});

test('a sticker’s page opens its info, which says so if the user no longer has the sticker', async () => {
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

test('a sticker that is newer than the cached list is not reported as gone', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { stickers, mintSticker } = connection.world.items;
  const [first] = stickers.of(user.id);
  if (!first) throw new Error('No sticker');
  const { id, stickerTemplateId } = first;
  await settle(() => viewSticker({ stickerId: id, stickerTemplateId }));
  await press('Close');

  const { id: stickerId } = mintSticker(stickerTemplateId, user.id);
  const respond = holdNextAnswer('collections/');
  userItemsChanged();
  await settle(() => viewSticker({ stickerId, stickerTemplateId }));
  expect(screen.queryByText('You no longer have this sticker.')).toBeNull();
  await settle(respond);
  await screen.findByRole('button', { name: 'Item Info' });
});
