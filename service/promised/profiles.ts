import type { Promises } from './Promises';

export const profiles = {
  records: {
    LeaderboardListEntry: {
      rank: 'number',
      user: 'RankedUser',
      'score?': 'number',
      'cardCount?': 'number',
      entityCount: 'number',
      totalEntities: 'number',
    },
    UserWithFollowers: { user: 'ProfileUser', followers: { 'followingUserId?': 'amount' } },
    UserList: { users: ['User', 'any order'] },
    Badge: {
      'id?': 'number',
      badgeId: 'number',
      name: 'text',
      description: 'text',
      icon: 'text',
      group: 'text',
      tier: 'text',
      created: 'text',
      properties: { 'circuit?': { name: 'text' } },
    },
    Showcase: {
      id: 'number',
      'cards?': ['Card', 'any order'],
      stickers: ['ShowcaseSticker', 'any order'],
    },
    ShowcaseSticker: {
      id: 'number',
      stickerTemplate: 'StickerTemplate',
      mintBatch: 'text',
      mintNumber: 'number',
      rating: 'number',
      isMarketList: 'boolean',
    },
  },
  calls: {
    'GET leaderboards/categories/:categoryId': {
      query: ['page?', 'season?', 'country?', 'physical?'],
      answer: ['LeaderboardListEntry'],
    },
    'GET leaderboards/categories/:categoryId/users/:userId': {
      query: ['season?', 'country?', 'physical?'],
      answer: ['LeaderboardListEntry', 'any order'],
    },
    'GET leaderboards/collections/:collectionId': {
      query: ['page?', 'season?'],
      answer: ['LeaderboardListEntry', 'any order'],
    },
    'GET leaderboards/collections/:collectionId/users/:userId': {
      query: ['season?'],
      answer: ['LeaderboardListEntry', 'any order'],
    },
    'GET users/search': { query: ['username'], answer: ['User', 'any order'] },
    'GET users/user/:userId': {
      query: ['categoryId?'],
      answer: 'UserWithFollowers',
    },
    'GET users/user/:userId/badges': {
      query: ['categoryId', 'season'],
      answer: { 'badges?': ['Badge', 'any order'] },
    },
    'GET followers/:userId': {
      query: ['list', 'categoryId?'],
      answer: 'UserList|null',
    },
    'POST followers/:userId/follow': { answer: 'any' },
    'POST followers/:userId/unfollow': { answer: 'any' },
    'GET showcase/:userId/main': { answer: 'Showcase' },
    'GET showcase/:userId/all': {
      answer: { cards: ['Card', 'any order'], stickers: ['ShowcaseSticker', 'any order'] },
    },
    'PATCH showcase/update2': { body: ['cardIds', 'stickerIds'], answer: 'any' },
    'GET showcase/:userId/shelves': {
      query: ['page', 'minimized?'],
      answer: { showcases: ['Showcase', 'any order'] },
    },
    'PATCH showcase/shelf/:shelfId': { body: ['id', 'cardIds', 'stickerIds'], answer: 'any' },
  },
} as const satisfies Promises;
