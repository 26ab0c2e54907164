import type { Promises } from './Promises';

export const items = {
  records: {
    QRCodeResult: { card: 'Card', cardTemplate: { uuid: 'text' } },
  },
  calls: {
    'GET cards/:cardId': { answer: 'CardWithTemplate' },
    'GET cards/:cardId/upgrade-level-costs': {
      answer: { 'deruduvi?': 'number', 'silvercoins?': 'number' },
    },
    'POST cards/upgrade-level': {
      // `deruduvi` and `nuvcoins` are the same coin.
      body: ['id', 'deruduvi?', 'nuvcoins?', 'silvercoins?'],
      answer: { level: 'number' },
    },
    'POST cards/redeem/:cardId': {
      body: ['name?', 'email?', 'address?', 'city?', 'country?', 'postalcode?'],
      answer: 'any',
    },
    'POST cards/ethereum/create': { body: ['id'], answer: 'any' },
    'POST cards/ethereum/enable-trading': { body: ['id'], answer: 'any' },
    'POST cards/ethereum/disable-trading': { body: ['id'], answer: 'any' },
    'POST qr-codes/preview/:code': { answer: 'QRCodeResult' },
    'POST qr-codes/claim/:code': { answer: 'QRCodeResult' },
  },
} as const satisfies Promises;
