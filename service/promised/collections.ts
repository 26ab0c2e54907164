import type { Promises } from './Promises';

export const collections = {
  records: {
    Collection: {
      id: 'number',
      name: 'text',
      physical: 'boolean',
      zuq: 'boolean',
      groupTreatments: 'boolean',
      'tiers?': 'text',
      properties: { types: ['text'], tiers: ['text'] },
      images: ['Image', 'any order'],
    },
    UserCollection: {
      collection: 'Collection',
      'count?': 'number',
      'total?': 'number',
      'rank?': 'number',
      'score?': 'number',
    },
    OwnedCardIds: { cardTemplateId: 'number', cardIds: ['number', 'any order'] },
    OwnedStickerIds: { stickerTemplateId: 'number', stickerIds: ['number', 'any order'] },
    PlayerSummary: {
      playerId: 'number',
      count: 'number',
      total: 'number',
      minRating: 'number',
      maxRating: 'number',
    },
  },
  calls: {
    'GET card-template': { query: ['ids'], answer: ['CardTemplate', 'any order'] },
    'GET uuid/card-template/:uuid': { answer: { cardTemplate: 'CardTemplate' } },
    'GET players': {
      query: ['categoryId', 'page', 'role?', 'gameId?'],
      answer: { players: ['Player', 'any order'], count: 'number' },
    },
    'GET players/roles': { query: ['categoryId'], answer: ['UltimateTeamRole', 'any order'] },
    'GET streamers': {
      query: ['categoryId', 'page'],
      answer: { streamers: ['Streamer', 'any order'], count: 'number' },
    },
    'GET teams': {
      query: ['categoryId', 'page', 'gameId?'],
      answer: { teams: ['Team', 'any order'], count: 'number' },
    },
    'GET collections': {
      query: ['categoryId', 'seasons', 'userId?'],
      answer: ['Collection', 'any order'],
    },
    'GET collections/users/:userId/user-summary': {
      query: ['categoryId', 'seasons?', 'userId?'],
      answer: ['UserCollection', 'any order'],
    },
    'GET collections/:collectionId/card-templates': { answer: ['CardTemplate', 'any order'] },
    'GET collections/:collectionId/sticker-templates': { answer: ['StickerTemplate', 'any order'] },
    'GET collections/users/:userId/cardids': {
      query: ['collectionId?', 'cardTemplateIds?'],
      answer: ['OwnedCardIds', 'any order'],
    },
    'GET collections/users/:userId/stickerids': {
      query: ['collectionId?', 'stickerTemplateIds?'],
      answer: ['OwnedStickerIds', 'any order'],
    },
    'GET collections/category/:categoryId/users/:userId/cardids': { answer: ['OwnedCardIds', 'any order'] },
    'GET collections/users/:userId/card-templates/:cardTemplateId/cards': { answer: 'any' },
    'GET collections/users/:userId/sticker-templates/:stickerTemplateId/stickers': {
      answer: ['Sticker', 'any order'],
    },
    'GET collections/users/:userId/players-summary': {
      query: ['categoryId', 'season'],
      answer: { players: ['PlayerSummary', 'any order'] },
    },
    'GET cards/owned/:cardTemplateId/users/:userId': {
      answer: { cards: ['Card', 'any order'] },
    },
    'GET cards/owned/users/:userId': {
      query: ['categoryId', 'season', 'playerIds?', 'page'],
      answer: { cards: ['Card'], total: 'number' },
    },
  },
} as const satisfies Promises;
