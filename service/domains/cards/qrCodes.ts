/*
 * Links codes to cards that are minted when the world's codes are first set up, and serves the
 * preview and claim requests for them. Both requests look the card up by code and answer in the
 * same form, but only a claim changes anything: a card without an owner goes to the user, a card
 * of somebody else leads to a transfer request in the trade book. Ownership is read from the card
 * each time, so a code follows its card after claims and trades.
 */
import type { QRCodeResult } from '@service/records';
import type { Input } from '../../core/Input';
import { notFound, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { domainState } from '../../world/parts';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { tradeBook } from '../trades/book';

/** The QR codes of physical cards, and who owns the cards' digital twins at first. */
const BOXES = [
  { code: 'BOX-FREE-1', email: undefined },
  { code: 'BOX-FREE-2', email: undefined },
  { code: 'BOX-FREE-3', email: undefined },
  { code: 'BOX-MINE', email: DEMO.email },
  { code: 'BOX-RIVAL', email: RIVAL.email },
];

const codes = domainState(({ catalogue, items, users }) => {
  const demoId = users.byEmail(DEMO.email)?.id ?? 0;
  const owned = (templateId: number) => items.cards.copies(demoId, templateId).length;
  // Prefer templates that the demo user doesn't have, so that the codes bring new cards.
  const boxed = [
    ...(catalogue.collections.find(({ collection }) => collection.physical)?.cardTemplateIds ?? []),
  ].sort((one, other) => owned(one) - owned(other));
  // Templates are reused if there are fewer than codes: with three templates, the code at index 3
  // gets the first one again, because 3 % 3 is 0.
  return new Map(
    BOXES.map(({ code, email }, index) => {
      // Stays undefined for a code without an email, and also if no user has that email; the card
      // then starts without an owner and can be claimed directly.
      const owner = email && users.byEmail(email)?.id;
      return [code, items.mintCard(boxed[index % boxed.length] ?? 0, owner || undefined, 'qr')] as const;
    }),
  );
});

/** Physical cards have a QR code. With it, users can claim the digital twin, or ask its owner for it. */
export const qrCodes: Domain = ({ api, world, dev }) => {
  const { items, users } = world;
  const cards = codes(world);

  const cardOf = (path: Input) => {
    // The map still holds a card after it has been removed from the items, for example by
    // redemption, so finding the code alone isn't enough.
    const card = cards.get(path.text('code'));
    return card && items.cards.find(card.id) ? card : notFound('This code does not exist.');
  };

  const result = (card: ReturnType<typeof cardOf>, userId: number, isNewCardTemplate: boolean) => {
    const { cardTemplate, ...shown } = items.whole(card, userId);
    return { card: { ...shown, isNewCardTemplate }, cardTemplate };
  };
  const isNew = (userId: number, cardTemplateId: number) =>
    items.cards.copies(userId, cardTemplateId).length === 0;

  api.post('qr-codes/preview/:code', ({ path, user }): Partial<QRCodeResult> => {
    const card = cardOf(path);
    return result(card, user.id, isNew(user.id, card.cardTemplateId));
  });

  api.post('qr-codes/claim/:code', ({ path, user }): Partial<QRCodeResult> => {
    const card = cardOf(path);
    // Must be read before the card is given: afterwards the user has a copy, and the template
    // would no longer count as new.
    const wasNew = isNew(user.id, card.cardTemplateId);
    if (card.userId === user.id) refuse('This card is already yours.');
    if (card.userId === undefined) items.give(card, user.id, { type: 'qr' });
    else {
      // A transfer request by this user that contains the card and is still open blocks a second
      // one. Once it is no longer open, the user can ask again.
      const hasAsked = tradeBook(world)
        .of(user.id, 'open')
        .some(
          ({ transfer, offeredBy, sides }) =>
            transfer && offeredBy === user.id && sides.some((side) => side.items.includes(card)),
        );
      if (hasAsked) refuse('You’ve already asked the owner for this card.');
      tradeBook(world).requestTransfer(user.id, card);
    }
    return result(card, user.id, wasNew);
  });

  dev.view('qr-codes', 'Physical card codes', () =>
    [...cards].map(([code, { userId, cardTemplateId }]) => ({
      code,
      link: `nuvra://qr/${code}`,
      owner: userId === undefined ? 'nobody' : users.get(userId).username,
      card: world.catalogue.cardTemplate(cardTemplateId).title,
    })),
  );
};
