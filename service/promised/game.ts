import type { Promises } from './Promises';

export const game = {
  records: {
    Circuit: {
      id: 'number',
      name: 'text',
      isCore: 'boolean',
      'parentCircuitId?': 'number',
      'prestigeOrder?': 'number',
      start: 'text',
      'end?': 'text',
      images: ['Image', 'any order'],
      properties: { accent_color: 'text' },
      'rules?': { 'rosterLevel?': 'number', 'cardLevel?': { min: 'number', max: 'number' } },
      stagesCompleted: 'number',
      totalStages: 'number',
      stages: ['CircuitStage'],
      allStages: [{ badge: 'text' }],
    },
    CircuitStage: {
      id: 'number',
      name: 'text',
      objective: 'text',
      completed: 'boolean',
      isClaimed: 'boolean',
      images: ['Image', 'any order'],
      rewards: {
        coins: 'number',
        silvercoins: 'number',
        craftingcoins: 'number',
        pack_templates: [{ id: 'number', quantity: 'number' }, 'any order'],
      },
      rosters: ['StageRoster', 'any order'],
      rosterProgress: ['StageRosterProgress', 'any order'],
    },
    StageRoster: {
      ut_pve_roster_id: 'number',
      'games?': 'number',
      'best_of?': 'number',
      wins: 'number',
    },
    StageRosterProgress: {
      ut_pve_roster_id: 'number',
      'match_wins?': 'number',
      'match_losses?': 'number',
      wins: 'number',
    },

    PveRoster: {
      id: 'number',
      name: 'text',
      shortName: 'text',
      'rating?': 'number',
      level: 'number',
      teamId: 'number',
      cards: [{ card: 'Card' }, 'any order'],
    },
    TeamOfTheWeekRoster: {
      id: 'number',
      name: 'text',
      shortName: 'text',
      'rating?': 'number',
      level: 'number',
      teamId: 'number',
      start: 'text',
      end: 'text',
      cards: [{ card: 'Card' }, 'any order'],
    },

    GameBreakdown: {
      id: 'number',
      created: 'text',
      mapId: 'number',
      replay: 'text',
      winnerUserId: 'number',
      user1: 'GameSide',
      user2: 'GameSide',
    },
    PveGameBreakdown: {
      id: 'number',
      created: 'text',
      mapId: 'number',
      replay: 'text',
      winnerUserId: 'number',
      'circuitId?': 'number',
      user1: 'GameSide',
      user2: 'ServerGameSide',
    },
    GameSide: {
      id: 'number',
      username: 'text',
      'avatar?': 'text',
      side: 'text',
      winChance: 'amount',
      winner: 'boolean',
      'points?': 'number',
      roster: 'PlayedRoster',
    },
    /** The side that the service plays. The app recognizes it by the missing `id`. */
    ServerGameSide: {
      'username?': 'text',
      'avatar?': 'text',
      side: 'text',
      winChance: 'amount',
      winner: 'boolean',
      'points?': 'number',
      roster: 'PlayedRoster',
    },
    PlayedRoster: {
      id: 'number',
      name: 'text',
      rating: 'number',
      level: 'number',
      cards: [{ card: 'Card' }, 'any order'],
      'cardLevelBonus?': 'number',
      'roleChemistry?': 'number',
      'countryChemistry?': 'number',
      'teamChemistry?': 'number',
      'mapBonus?': 'number',
    },
    ListedGame: {
      id: 'number',
      created: 'text',
      winnerUserId: 'number',
      user1: 'ListedGameSide',
      user2: 'ListedGameSide',
    },
    ListedPveGame: {
      id: 'number',
      created: 'text',
      winnerUserId: 'number',
      'circuitId?': 'number',
      user1: 'ListedGameSide',
      user2: { 'username?': 'text', 'avatar?': 'text', roster: { id: 'number', name: 'text' } },
    },
    ListedGameSide: {
      id: 'number',
      username: 'text',
      'avatar?': 'text',
      roster: { id: 'number', name: 'text' },
    },

    Challenge: {
      id: 'number',
      user1: 'ChallengeUser',
      user2: 'ChallengeUser',
      user1Roster: 'ChallengeRoster',
      user2Roster: 'ChallengeRoster',
      'user1BannedMapIds?': ['number', 'any order'],
      'user2BannedMapIds?': ['number', 'any order'],
      message: 'text',
      created: 'text',
      'winnerUserId?': 'number',
      'gameId?': 'number',
    },
    OpenBattle: {
      id: 'number',
      user1: 'ChallengeUser',
      'user2?': 'ChallengeUser',
      user1Roster: 'ChallengeRoster',
      'user2Roster?': 'ChallengeRoster',
      'user1BannedMapIds?': ['number', 'any order'],
      'user2BannedMapIds?': ['number', 'any order'],
      message: 'text',
      created: 'text',
    },
    ChallengeUser: { id: 'number', username: 'text', 'avatar?': 'text', 'circuit?': 'UserCircuitRank' },
    ChallengeRoster: { id: 'number', name: 'text', rating: 'number', level: 'number' },

    GameLeaderboardEntry: {
      rank: 'number',
      user: 'RankedUser',
      wins: 'number',
      losses: 'number',
      score: 'number',
    },
    LeaderboardReward: {
      type: 'text',
      'start?': 'number',
      stop: 'number',
      packTemplates: [{ id: 'number', quantity: 'number' }, 'any order'],
      cardTemplates: [{ id: 'number', quantity: 'number' }, 'any order'],
      'deruduvi?': 'number',
      'silvercoins?': 'number',
    },
  },
  calls: {
    'GET ultimate-team/circuits': {
      query: ['categoryId'],
      answer: { circuits: ['Circuit', 'any order'] },
    },
    'GET ultimate-team/circuits/:circuitId': {
      answer: { circuit: 'Circuit' },
    },
    'POST ultimate-team/circuits/:circuitId/stages/:stageId/claim': { answer: 'any' },

    'GET ultimate-team/pve/rosters ?tier': {
      query: ['categoryId', 'tier'],
      answer: { rosters: ['TeamOfTheWeekRoster', 'any order'] },
    },
    'GET ultimate-team/pve/rosters': {
      query: ['categoryId', 'ids'],
      answer: { rosters: ['PveRoster', 'any order'] },
    },

    'POST ultimate-team/pve/games': {
      body: ['rosterId', 'enemyRosterId', 'bannedMapIds', 'circuit?', 'categoryId'],
      answer: { game: 'PveGameBreakdown' },
    },
    'GET ultimate-team/pve/games': {
      query: ['categoryId', 'rosterId', 'userId?', 'page?'],
      answer: { games: ['ListedPveGame'] },
    },
    'GET ultimate-team/pve/games/:gameId': {
      answer: { game: 'PveGameBreakdown' },
    },
    'GET ultimate-team/pvp/games': {
      query: ['categoryId', 'challengeType', 'rosterId', 'page'],
      answer: { games: ['ListedGame'] },
    },
    'GET ultimate-team/pvp/games/:gameId': {
      answer: { game: 'GameBreakdown' },
    },

    'GET ultimate-team/pvp/challenges ?page': {
      query: ['categoryId', 'challengeType', 'status', 'sent?', 'includeExpired', 'seen?', 'page'],
      answer: { challenges: ['Challenge', 'any order'] },
    },
    'GET ultimate-team/pvp/challenges': {
      query: ['categoryId', 'sent', 'challengeType', 'status'],
      answer: { challenges: ['OpenBattle', 'any order'] },
    },
    'GET ultimate-team/pvp/public-challenges': {
      query: ['categoryId', 'minRosterRating', 'maxRosterRating'],
      answer: { challenges: ['OpenBattle', 'any order'] },
    },
    'POST ultimate-team/pvp/challenges': {
      body: ['categoryId', 'userId', 'rosterId', 'enemyRosterId', 'bannedMapIds', 'message'],
      answer: 'any',
    },
    'POST ultimate-team/pvp/public-challenges': {
      body: ['categoryId', 'rosterId', 'bannedMapIds', 'message'],
      answer: 'any',
    },
    'POST ultimate-team/pvp/challenges/:challengeId/accept': {
      body: ['rosterId', 'bannedMapIds'],
      answer: { game: 'GameBreakdown' },
    },
    'POST ultimate-team/pvp/challenges/:challengeId/decline': { answer: 'any' },
    'POST ultimate-team/pvp/challenges/:challengeId/delete': { answer: 'any' },
    'POST ultimate-team/pvp/challenges/:challengeId/seen': { answer: 'any' },

    'GET ultimate-team/leaderboards/:categoryId/pve': {
      query: ['page', 'type'],
      answer: ['GameLeaderboardEntry'],
    },
    'GET ultimate-team/leaderboards/:categoryId/pvp': {
      query: ['page', 'type'],
      answer: ['GameLeaderboardEntry'],
    },
    'GET ultimate-team/leaderboards/pve-circuit/:circuitId': {
      query: ['page'],
      answer: ['GameLeaderboardEntry'],
    },
    'GET ultimate-team/leaderboards/:categoryId/pve/user/:userId': {
      query: ['type'],
      answer: ['GameLeaderboardEntry', 'any order'],
    },
    'GET ultimate-team/leaderboards/:categoryId/pvp/user/:userId': {
      query: ['type'],
      answer: ['GameLeaderboardEntry', 'any order'],
    },
    'GET ultimate-team/leaderboards/pve-circuit/:circuitId/user/:userId': {
      answer: ['GameLeaderboardEntry', 'any order'],
    },
    'GET ultimate-team/leaderboards/:categoryId/pve/reset-times': {
      answer: { week: 'text', month: 'text' },
    },
    'GET ultimate-team/leaderboards/:categoryId/pvp/reset-times': {
      answer: { week: 'text', month: 'text' },
    },
    'GET ultimate-team/leaderboards/:categoryId/pve/rewards': {
      answer: ['LeaderboardReward', 'any order'],
    },
    'GET ultimate-team/leaderboards/pve-circuit/:circuitId/rewards': {
      answer: ['LeaderboardReward', 'any order'],
    },
  },
} as const satisfies Promises;
