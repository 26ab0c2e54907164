import type { Promises } from './Promises';

export const rosters = {
  records: {
    UltimateTeamRoster: {
      id: 'number',
      name: 'text',
      'rating?': 'number',
      'level?': 'number',
      'salary?': 'number',
      salaryOverLimit: 'boolean',
      cards: [{ card: 'Card', roleId: 'number', isFlex: 'boolean', cardLevel: 'number' }, 'any order'],
      stats: {
        'cardLevel?': 'number',
        'position?': 'number',
        'countryChemistry?': 'number',
        'teamChemistry?': 'number',
        maps: ['MapWeight', 'any order'],
      },
    },
    MapWeight: { mapId: 'number', weight: 'number' },
    GameMap: { id: 'number', name: 'text', images: ['Image', 'any order'] },
    UTPlayer: { playerId: 'number', properties: { maps: ['MapWeight', 'any order'] } },
  },
  calls: {
    'GET ultimate-team/rosters': {
      query: ['categoryId', 'userId'],
      answer: { rosters: ['UltimateTeamRoster', 'any order'] },
    },
    'POST ultimate-team/rosters': {
      body: ['name', 'categoryId'],
      answer: { roster: 'UltimateTeamRoster' },
    },
    'PATCH ultimate-team/rosters/:rosterId': {
      body: ['name'],
      answer: { roster: 'UltimateTeamRoster' },
    },
    'DELETE ultimate-team/rosters/:rosterId': { answer: 'any' },
    'POST ultimate-team/rosters/:rosterId/cards': {
      body: ['cardId', 'roleId', 'isFlex'],
      answer: { roster: 'any' },
    },
    'GET ultimate-team/maps': {
      query: ['categoryId'],
      answer: { maps: ['GameMap', 'any order'] },
    },
    // The same list under two names. The app reads either.
    'GET ultimate-team/players': {
      query: ['categoryId'],
      answer: { rosters: ['UTPlayer', 'any order'], 'players?': ['UTPlayer', 'any order'] },
    },
  },
} as const satisfies Promises;
