import type { Promises } from './Promises';

export const market = {
  records: {
    MarketTemplateListing: {
      entityTemplateId: 'number',
      'cardTemplate?': 'CardTemplate',
      'stickerTemplate?': 'StickerTemplate',
      'packTemplate?': 'PackTemplate',
      lowestPrice: 'amount',
      isUserNeed: 'boolean',
      count: 'number',
    },
    MarketListing: {
      marketId: 'number',
      'type?': 'text',
      price: 'amount',
      minOffer: 'number|null',
      'user?': 'User',
      'card?': 'MarketCard',
      'sticker?': 'MarketSticker',
      'pack?': { id: 'number' },
    },
    MarketCard: {
      id: 'number',
      mintBatch: 'text',
      mintNumber: 'number',
      'level?': 'number',
      ethStatus: 'text',
    },
    MarketSticker: { id: 'number', mintBatch: 'text', mintNumber: 'number', ethStatus: 'text' },

    OwnMarketListing: {
      marketId: 'number',
      type: 'text',
      price: 'number',
      minOffer: 'number|null',
      'mintBatch?': 'text',
      'mintNumber?': 'number',
      currentHourPrice: 'number',
      previousAvgPrice: 'number',
      'card?': 'OwnListedCard',
      'sticker?': 'OwnListedSticker',
      'pack?': 'OwnListedPack',
    },
    OwnListedCard: {
      id: 'number',
      cardTemplateId: 'number',
      'cardTemplate?': 'CardTemplate',
      mintBatch: 'text',
      mintNumber: 'number',
      'uuid?': 'text',
      'level?': 'number',
      'images?': 'ImageSizes',
      'render?': 'text',
      'relic?': 'Relic',
      'signatureImage?': 'text',
    },
    OwnListedSticker: {
      id: 'number',
      stickerTemplate: 'StickerTemplate',
      mintBatch: 'text',
      mintNumber: 'number',
    },
    OwnListedPack: { id: 'number', packTemplate: 'ListedPackTemplate' },
    ListedPackTemplate: {
      id: 'number',
      name: 'text',
      'packPrimary?': 'text',
      'images?': ['Image', 'any order'],
    },

    MarketCounterOffer: {
      id: 'number',
      counterPrice: 'number',
      fromUser: 'User',
      toUser: 'User',
      market: {
        entityType: 'text',
        'card?': { id: 'number', cardTemplateId: 'number' },
        'sticker?': { id: 'number', stickerTemplate: 'StickerTemplate' },
        'pack?': { id: 'number', packTemplate: 'PackTemplate' },
        'cardTemplate?': 'CardTemplate',
        'stickerTemplate?': 'StickerTemplate',
        'packTemplate?': 'PackTemplate',
      },
    },
  },
  calls: {
    'GET market/templates': {
      query: ['type', 'categoryId', 'season?', 'price', 'need?', 'page'],
      answer: { templates: ['MarketTemplateListing'] },
    },
    'GET market/buy ?page': {
      query: ['templateId', 'type', 'sort?', 'page'],
      answer: { market: ['MarketListing'], total: 'number' },
    },
    // Without `page`, `market` is a list in a list, or empty.
    'GET market/buy': {
      query: ['type', 'templateId'],
      answer: { market: [['MarketListing', 'any order']] },
    },
    // Some calls get the same parameters in the query and in the body.
    'POST market/buy': { query: ['marketId', 'price'], body: ['marketId', 'price'], answer: 'any' },
    'GET market/listed/:marketId': { answer: { price: 'amount', minOffer: 'number|null' } },
    'PATCH market/listed/:marketId': { body: ['price', 'minOffer?'], answer: 'any' },
    'DELETE market/listed/:marketId': { answer: 'any' },
    'GET market/listed/users/:userId': {
      query: ['categoryId', 'type', 'page?'],
      answer: { market: ['OwnMarketListing', 'any order'], count: 'number', total: 'number' },
    },
    'POST market/list': { body: ['id', 'type', 'price', 'minOffer'], answer: 'any' },
    'GET market/price-history': {
      query: ['entityType?', 'entityTemplateId?', 'type?', 'params?'],
      answer: { hourly: [{ statValue: 'any' }, 'any order'] },
    },
    'GET market/counter-offers': {
      query: ['self'],
      answer: ['MarketCounterOffer', 'any order'],
    },
    'POST market/counter-offers': {
      query: ['marketId', 'currentPrice', 'counterPrice?'],
      body: ['marketId', 'currentPrice', 'counterPrice?'],
      answer: 'any',
    },
    'PATCH market/counter-offers/accept': { body: ['offerId'], answer: 'any' },
    'PATCH market/counter-offers/decline': { body: ['offerId'], answer: 'any' },
    'DELETE market/counter-offers/:offerId': { answer: 'any' },
  },
} as const satisfies Promises;
