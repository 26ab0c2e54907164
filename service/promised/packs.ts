import type { Promises } from './Promises';

export const packs = {
  records: {},
  calls: {
    'GET packs': {
      query: ['categoryId', 'season?', 'page'],
      answer: ['PackTemplate', 'any order'],
    },
    'GET packs/template/:packTemplateId': {
      answer: 'PackTemplate',
    },
    'GET packs/contains': {
      query: ['cardTemplateIds?', 'stickerTemplateIds?'],
      answer: [{ id: 'number' }, 'any order'],
    },
    'GET packs/count': { query: ['categoryId'], answer: { total: 'number' } },
    'GET packs/user': {
      query: ['categoryId', 'page'],
      answer: { packs: ['Pack', 'any order'] },
    },
    'GET packs/user/:userId': { answer: { packs: ['Pack', 'any order'] } },
    'POST packs/buy': { body: ['packTemplateId', 'amount'], answer: ['number'] },
    'POST packs/open2': { body: ['packId'], answer: 'PackContents' },
  },
} as const satisfies Promises;
