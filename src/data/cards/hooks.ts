import { CACHE_TIMES } from '../cacheTimes';
import { useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import {
  fetchCard,
  fetchCardUpgradeLevelCosts,
  fetchOwnedCardsForCardTemplate,
  fetchOwnedStickersForStickerTemplate,
} from './fetchers';

export const cardKey = (...rest: [cardId?: number]) => ['card', ...rest];

export const useCard = (cardId: number) =>
  useRequestWithJWT(cardKey(cardId), (jwt) => fetchCard(jwt, cardId), {
    ...CACHE_TIMES.item,
    meta: SHOWS_ITEMS,
  });

export const cardUpgradeLevelCostsKey = (...rest: [cardId?: number]) => ['cardUpgradeLevelCosts', ...rest];

export const useCardUpgradeLevelCosts = (cardId: number | undefined) =>
  useRequestWithJWT(
    cardUpgradeLevelCostsKey(cardId),
    (jwt) => fetchCardUpgradeLevelCosts(jwt, Number(cardId)),
    { meta: SHOWS_ITEMS, enabled: Boolean(cardId) },
  );

/**
 * Query key for a user's copies of a card template. Without the template's id, it also matches the queries of
 * `useUserOwnedCardIdsForTemplates`.
 */
export const userCardsKey = (...rest: [userId?: number, cardTemplateId?: number]) => [
  'fetchUserCardIds',
  ...rest,
];

export const useOwnedCardsForTemplate = (userId: number, cardTemplateId: number) =>
  useRequestWithJWT(
    userCardsKey(userId, cardTemplateId),
    (jwt) => fetchOwnedCardsForCardTemplate(jwt, userId, cardTemplateId),
    { meta: SHOWS_ITEMS },
  );

/**
 * Query key for a user's copies of a sticker template. Without the template's id, it also matches the queries of
 * `useUserOwnedStickerIdsForTemplates`.
 */
export const userStickersKey = (...rest: [userId?: number, stickerTemplateId?: number]) => [
  'fetchUserStickerIds',
  ...rest,
];

export const useOwnedStickersForTemplate = (userId: number, stickerTemplateId: number) =>
  useRequestWithJWT(
    userStickersKey(userId, stickerTemplateId),
    (jwt) => fetchOwnedStickersForStickerTemplate(jwt, userId, stickerTemplateId),
    { meta: SHOWS_ITEMS },
  );

interface StickerIds {
  userId: number;
  stickerId: number;
  stickerTemplateId: number;
}

/** The service can't return a single sticker, so this finds it among the owner's copies of the same sticker. */
export const useSticker = ({ userId, stickerId, stickerTemplateId }: StickerIds) =>
  useRequestWithJWT(
    userStickersKey(userId, stickerTemplateId),
    (jwt) => fetchOwnedStickersForStickerTemplate(jwt, userId, stickerTemplateId),
    {
      ...CACHE_TIMES.item,
      meta: SHOWS_ITEMS,
      select: (stickers) => stickers.find(({ id }) => id === stickerId),
    },
  );
