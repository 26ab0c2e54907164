import type { Promises } from './Promises';

export const home = {
  records: {
    SpinnerDetails: {
      id: 'number',
      'costType?': 'text',
      cost: 'number',
      items: ['SpinnerItem', 'any order'],
    },
    SpinnerItem: {
      id: 'number',
      name: 'text',
      isJackpot: 'boolean',
      properties: { coins: 'number', craftingcoins: 'number' },
      'images?': ['Image', 'any order'],
    },
    SpinnerUserState: { lastSpin: 'text', nextSpin: 'text', 'totalLeft?': 'number' },
    SpinHistory: { spins: ['SpinRecord', 'any order'] },
    SpinRecord: {
      created: 'text',
      name: 'text',
      isPurchased: 'boolean',
      'images?': { webBackground: 'text' },
    },
    SpinPrize: { id: 'number', 'cards?': ['SpinPrizeCard', 'any order'] },
    SpinPrizeCard: { id: 'number', cardTemplateId: 'number' },

    Achievement: {
      id: 'number',
      title: 'text',
      description: 'text',
      'completed?': 'text|null',
      singleTier: 'boolean',
      progress: {
        min: 'number',
        max: 'number',
        claimAvailable: 'boolean',
        currentLevel: 'number',
        completedTier: 'number',
        rewards: {
          'coins?': 'number',
          'silvercoins?': 'number',
          'craftingcoins?': 'number',
          pack_templates: ['AchievementReward', 'any order'],
          card_templates: ['AchievementReward', 'any order'],
        },
      },
      'rewardResources?': {
        packTemplates: ['AchievementRewardPicture', 'any order'],
        cardTemplates: ['AchievementRewardPicture', 'any order'],
      },
    },
    AchievementReward: { id: 'amount', quantity: 'number' },
    AchievementRewardPicture: { id: 'amount', image: { size102: 'text' } },
    UserAchievements: {
      achievements: ['Achievement', 'any order'],
      daily: ['Achievement', 'any order'],
      weekly: ['Achievement', 'any order'],
      'dailyEndAt?': 'text',
      'weeklyEndAt?': 'text',
    },

    CalendarEvent: {
      id: 'amount',
      type: 'text',
      title: 'text',
      start: 'text|null',
      end: 'text|null',
      visible: 'boolean',
      'content?': 'text',
      externalLink: 'text',
      showCountdown: 'boolean',
      'images?': ['Image', 'any order'],
      properties: { pack_template_ids: ['amount'] },
    },
    CalendarTheme: { color: 'text', icon: 'text' },
  },
  calls: {
    'GET spinner': { query: ['categoryId'], answer: 'SpinnerDetails' },
    'GET spinner/user': { query: ['categoryId'], answer: 'SpinnerUserState' },
    'GET spinner/history': { query: ['categoryId'], answer: 'SpinHistory' },
    'POST spinner/spin': { query: ['categoryId'], body: ['spinnerId'], answer: 'SpinPrize' },
    'POST spinner/buy-spin': { body: ['amount', 'categoryId'], answer: 'any' },
    'GET spinner/jackpot/last-winner': { answer: 'any' },
    'GET spotlight': { query: ['device', 'categoryId'], answer: 'any' },
    'GET achievements/:userId/user': {
      query: ['categoryId', 'userId?', 'subgroup?', 'subGroup?'],
      answer: 'UserAchievements',
    },
    'POST achievements/:achievementId/claim': { body: ['achievementId?'], answer: 'any' },
    'POST achievements/claim/:achievementId': { answer: 'any' },
    'GET calendar/:year/:month': {
      query: ['categoryId'],
      answer: { events: ['CalendarEvent', 'any order'], themes: { '*': 'CalendarTheme' } },
    },
  },
} as const satisfies Promises;
