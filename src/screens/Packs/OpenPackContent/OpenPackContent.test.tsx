/*
 * Opens the app against a test connection and walks through the reveal of packs and crafted items
 * up to their summary. The tests mint cards or add packs in the connection's world, show a screen
 * through a route function, and then press buttons as a user would. They cover crafted items,
 * extra taps, templates that fail to load or don't exist, and the glow of legendary cards. Faults
 * and store contents have to be in place before the screen is shown, because the screen reads them
 * when it mounts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { LayeredCardFace } from '@/components/cards/faces/LayeredCardFace';
import { TierGlow } from '@/components/cards/TierGlow';
import type { CraftingSlot } from '@/data/records';
import { viewCraftedItems, viewOpenPack, viewPackContent } from '@/routes/packs';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

test('a crafted item is revealed, and its summary doesn’t offer another pack', async () => {
  const { connection, store, user } = await openApp(() => {});
  const { items, catalogue } = connection.world;
  // The season matters for the last check of this test, which expects a face other than the
  // layered one.
  const template = catalogue.cardTemplates.find(
    ({ cardType, properties }) => cardType === 'player' && properties?.season === '2022',
  );
  const card = items.mintCard(template?.id ?? 0, user.id, 'craft');
  const title = catalogue.cardTemplate(card.cardTemplateId).title;
  const news = { isNewCardTemplate: true, rating: 8.45, mintBatch: 'A', mintNumber: 50 };
  const revealed = { cards: [{ ...card, ...news }], stickers: [] };
  // A crafted item reaches the screen through the store, not through its props, so this must
  // happen before the screen is opened. Without it, useContents would have no crafted card to
  // return.
  store.dispatch({ type: 'nuvramobile/screens/crafting/Home/SET_REVEALED', payload: revealed });

  await settle(() => viewCraftedItems({ id: 1, plan: { name: 'Epic Player' } } as CraftingSlot));
  await press('SKIP ANIMATION');
  // The rating of 8.45 is expected as +85, both here and in the summary's row.
  for (const text of [title, '+85', 'NEW CARD', 'GREAT MINT NUMBER'])
    expect(await screen.findByText(text)).toBeTruthy();
  await press('SKIP TO SUMMARY');
  expect(await screen.findByText('Crafting Summary')).toBeTruthy();
  for (const text of ['Epic Player', title, 'NEW! +85']) expect(screen.getByText(text)).toBeTruthy();
  // ScoreLine has the final sum in its label from the first render, while its visible text is
  // still counting up. The label can therefore be checked without waiting.
  expect(screen.getByLabelText('+85')).toBeTruthy();
  // The pattern covers both OPEN ANOTHER and BUY ANOTHER.
  expect(screen.queryByText(/ANOTHER/)).toBeNull();
  // Only cards of older seasons have this face.
  expect(screen.UNSAFE_queryByType(LayeredCardFace)).toBeNull();
});

test('an extra tap on the video doesn’t skip the cards', async () => {
  const { connection, user } = await openApp(() => {});
  const { items, catalogue } = connection.world;
  await settle(() => viewOpenPack(items.addPack(catalogue.packTemplates[0]?.id ?? 0, user.id)));
  // Presses a button at a fixed place with a chosen event time, so that successive taps look like
  // one finger tapping the same spot.
  const tap = async (name: string, timestamp: number) => {
    const button = await screen.findByRole('button', { name });
    await settle(() => fireEvent.press(button, { nativeEvent: { pageX: 195, pageY: 780, timestamp } }));
  };
  await tap('SKIP ANIMATION', 10_000);
  // One second later by the event's clock, this tap lands on the button that has replaced SKIP
  // ANIMATION. It must have no effect, so the swipe hint is still there.
  await tap('SKIP TO SUMMARY', 11_000);
  expect(screen.getByText('Swipe To View Next Item')).toBeTruthy();
  // Once the waiting time is over, the same button has to work again; otherwise the test would
  // also pass with a button that is permanently dead.
  for (let second = 0; second < 2; second += 1) skipCooldown();
  await tap('SKIP TO SUMMARY', 12_000);
  expect(await screen.findByText('Pack Summary')).toBeTruthy();
});

test('if the card templates can’t be loaded, the user can try again', async () => {
  const { connection, user } = await openApp(() => {});
  const { items, catalogue } = connection.world;
  // The refusal has to be set up before the pack is opened, or the templates could arrive first.
  // With an error and no templates at all, the whole reveal gives way to the failure message.
  await connection.dev('fault', { path: 'card-template*', kind: 'refuse' });
  await settle(() => viewOpenPack(items.addPack(catalogue.packTemplates[0]?.id ?? 0, user.id)));
  await press('SKIP ANIMATION');
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('Swipe To View Next Item');
});

test('a card without a template still appears in the reveal and the summary', async () => {
  const { connection, user } = await openApp(() => {});
  const { items, catalogue } = connection.world;
  const [template] = catalogue.cardTemplates;
  const card = { ...items.mintCard(template?.id ?? 0, user.id), isNewCardTemplate: true };
  // The first card points to a template that doesn't exist and the second is a normal one, so a
  // single missing template mustn't stop the rest of the reveal.
  const contents = { cards: [{ ...card, id: -1, cardTemplateId: -1 }, card], stickers: [] };
  const packTemplate = catalogue.packTemplate(1);
  // If the method is already being spied on, spyOn returns the existing spy, so earlier calls are
  // cleared before counting.
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
  await settle(() => viewPackContent({ componentId: 'nuvra.home.screens.home', contents, packTemplate }));
  await screen.findByText('We couldn’t load this.');
  // Comparing the whole list also proves that the message is announced only once.
  expect(say.mock.calls.map(([words]) => words)).toEqual(['We couldn’t load this.']);
  await press('Next item');
  await screen.findByText(template?.title ?? '-');
  await press('SKIP TO SUMMARY');
  await screen.findByText('Pack Summary');
  // getByText throws if nothing matches, so no expect is needed.
  for (const text of ['We couldn’t load this.', template?.title ?? '-']) screen.getByText(text);
});

test.each([
  [1, true],
  [2, false],
])('a legendary card of category %i glows in the reveal: %s', async (categoryId, glows) => {
  const { connection, user } = await openApp(() => {});
  const { items, catalogue } = connection.world;
  // Both cases use the same tier, which leaves the category as the only reason for a glow.
  const template = catalogue.cardTemplates.find(
    (one) => one.categoryId === categoryId && one.treatment.tier === 'Tier 3 Legendary',
  );
  const packTemplate = catalogue.packTemplate(1);
  const card = { ...items.mintCard(template?.id ?? 0, user.id), isNewCardTemplate: true };
  const contents = { cards: [card], stickers: [] };
  await settle(() => viewPackContent({ componentId: 'nuvra.home.screens.home', contents, packTemplate }));
  // Wait for the card first: before it is rendered there are no glows, and the case that expects
  // none would pass too early.
  await screen.findByText(template?.title ?? '-');
  // True becomes 1 and false becomes 0, the expected number of glows.
  expect(screen.UNSAFE_queryAllByType(TierGlow)).toHaveLength(Number(glows));
});
