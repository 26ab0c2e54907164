import type { Promises } from './Promises';

export const trades = {
  records: {
    Trade: {
      id: 'number',
      status: 'text',
      offeredBy: 'number',
      transfer: 'boolean',
      user1: 'TradeParty',
      user2: 'TradeParty',
      created: 'text',
      updated: 'text',
    },
    TradeParty: {
      id: 'number',
      userId: 'number',
      username: 'text',
      avatar: 'text',
      'group?': 'number',
      cards: ['TradeCard'],
      stickers: ['TradeSticker', 'any order'],
      packs: ['TradePack', 'any order'],
      tradeBalance: 'number',
      count: 'number',
    },
    TradeCard: {
      id: 'number',
      // At least one of the next two fields is present.
      'cardTemplateId?': 'number',
      'cardTemplate?': 'CardTemplate',
      rating: 'number',
      mintBatch: 'text',
      mintNumber: 'number',
      'uuid?': 'text',
      'level?': 'number',
      'images?': 'ImageSizes',
      'render?': 'text',
      'relic?': 'Relic',
      'signatureImage?': 'text',
    },
    TradeSticker: {
      id: 'number',
      stickerTemplate: 'TradeStickerTemplate',
      rating: 'number',
      mintBatch: 'text',
      mintNumber: 'number',
    },
    TradeStickerTemplate: {
      id: 'number',
      'properties?': { season: 'amount' },
      'images?': ['Image', 'any order'],
    },
    TradePack: { id: 'number', packTemplate: 'TradePackTemplate' },
    TradePackTemplate: { id: 'number', images: ['Image', 'any order'] },
    ChatMessage: {
      '_id?': 'text',
      text: 'text',
      createdAt: 'amount',
      'user?': { id: 'amount', username: 'text', avatar: 'text', 'group?': 'number' },
    },
  },
  calls: {
    'GET trade': {
      query: ['page', 'status'],
      answer: { trades: ['Trade', 'any order'], count: 'number', total: 'number' },
    },
    'GET trade/:tradeId': { query: ['tradeId?'], answer: 'Trade' },
    'POST trade/create-offer': {
      body: ['user2Id', 'user1Balance', 'user2Balance', 'entities'],
      answer: 'any',
    },
    'PATCH trade/accept-offer': { body: ['tradeId'], answer: 'any' },
    'PATCH trade/decline-offer': { body: ['tradeId', 'message?'], answer: 'any' },
    'POST trade/push-message': { body: ['tradeId?', 'user2Id?', 'message'], answer: 'any' },
    'POST firebase/message': { body: ['message', 'section', 'sectionId', 'category'], answer: 'any' },
  },
} as const satisfies Promises;
