import type { Promises } from './Promises';

export const store = {
  records: {
    IapProduct: {
      id: 'amount',
      productIdApple: 'text',
      productIdGoogle: 'text',
      title: 'text',
      description: 'text',
      'bonus?': 'number',
      cost: 'amount',
      images: { background: { url: 'text' } },
      properties: { usd: 'amount', 'silvercoins?': 'number' },
    },
    Creator: {
      streamerId: 'amount',
      username: 'text',
      isLive: 'boolean',
      'images?': [{ name: 'text', url: 'text' }, 'any order'],
    },
    FundProduct: {
      id: 'amount',
      name: 'text',
      fundCategory: 'text',
      nuvcoinCost: 'amount',
      // The API misspells this name.
      deruduvIaleCost: 'amount',
      onSale: 'boolean',
      silvercoins: 'number',
      craftingcoins: 'number',
      images: [{ name: 'text', url: 'text' }, 'any order'],
    },
  },
  calls: {
    'GET iaps': {
      query: ['device', 'categoryId'],
      answer: {
        funds: ['IapProduct', 'any order'],
        bundles: ['IapProduct', 'any order'],
        'streamers?': ['Creator', 'any order'],
      },
    },
    'POST balance/apple/iap': {
      body: ['transactionReceipt?', 'transactionIdentifier?', 'streamerId'],
      answer: { 'coins?': 'amount' },
    },
    'POST balance/google/iap': {
      body: ['purchaseToken?', 'orderId?', 'productId', 'streamerId'],
      answer: { 'coins?': 'amount' },
    },
    'GET balance/fund-costs': { answer: ['FundProduct', 'any order'] },
    'POST balance/fund-costs/:fundProductId': { body: ['deruduvi'], answer: 'any' },
  },
} as const satisfies Promises;
