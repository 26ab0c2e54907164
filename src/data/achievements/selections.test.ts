/*
 * Checks which quest is featured, how lists are sorted, and how the tabs are filled and counted.
 * The helpers fill in neutral values, so each case spells out only the fields that decide it and
 * can compare ids alone.
 */
import type { Achievement, AchievementProgress, UserAchievements } from '../records';
import { groupAchievements, nextAchievement, sortQuests } from './selections';

const rewards = { coins: 0, silvercoins: 0, craftingcoins: 0, pack_templates: [], card_templates: [] };

const quest = (id: number, progress: Partial<AchievementProgress> = {}, completed?: string): Achievement => ({
  id,
  title: '',
  description: '',
  completed,
  singleTier: false,
  progress: {
    min: 0,
    max: 10,
    claimAvailable: false,
    currentLevel: 1,
    completedTier: 0,
    rewards,
    ...progress,
  },
});

const claimable = { claimAvailable: true };
const done = '2022-01-01T00:00:00.000Z';

const quests = (lists: Partial<UserAchievements>): UserAchievements => ({
  achievements: [],
  daily: [],
  weekly: [],
  dailyEndAt: 'today',
  weeklyEndAt: 'sunday',
  ...lists,
});

const nextId = (lists: Partial<UserAchievements>) => nextAchievement(quests(lists))?.id;

test('Home shows a claimable quest if there is one, preferably without a time limit', () => {
  // Quest 4 wins although it is completed, because a claim outranks completion and `achievements`
  // is searched first. In the second case only `weekly` and `daily` have claimable quests, and
  // `weekly` is searched before `daily`.
  const lists = {
    daily: [quest(1), quest(2, claimable)],
    achievements: [quest(3), quest(4, claimable, done)],
  };
  expect(nextId(lists)).toBe(4);
  expect(nextId({ ...lists, achievements: [quest(3)], weekly: [quest(5, claimable)] })).toBe(5);
});

test('otherwise, Home shows the next unfinished quest, preferably a daily one', () => {
  // Quest 9 is further from its target (10 / 1 = 10) than quest 3 (10 / 9, about 1.1), but the
  // daily list is tried first.
  expect(nextId({ daily: [quest(9, { min: 1 })], achievements: [quest(3, { min: 9 })] })).toBe(9);
  // Quest 30 has a distance of 10 / 5 = 2. Quest 1 has no progress, so its id, 1, is its distance,
  // and it comes first.
  expect(nextId({ daily: [quest(9, {}, done)], achievements: [quest(30, { min: 5 }), quest(1)] })).toBe(1);
  expect(nextId({ daily: [quest(9, {}, done)], weekly: [quest(8, {}, done)] })).toBeUndefined();
});

test('lists begin with claimable quests and end with completed ones', () => {
  const list = [
    quest(1, {}, done),
    quest(2),
    quest(3, { min: 1 }),
    quest(4, { min: 9 }),
    quest(5, claimable, done),
  ];
  // Quest 5 is completed but still claimable, so it leads. Quest 4 (about 1.1) precedes quest 3
  // (10), then come the unstarted quest 2 and the completed quest 1.
  expect(sortQuests(list).map(({ id }) => id)).toEqual([5, 4, 3, 2, 1]);
});

test('each tab has the number of its claimable quests', () => {
  const data = quests({ achievements: [quest(1, claimable, done), quest(2)], weekly: [quest(3, claimable)] });
  expect(groupAchievements(data)).toMatchObject({
    groups: { completed: [{ id: 1 }], incompleted: [{ id: 2 }], daily: [], weekly: [{ id: 3 }] },
    groupClaimableTotals: { completed: 1, incompleted: 0, daily: 0, weekly: 1 },
    dailyEndAt: 'today',
    weeklyEndAt: 'sunday',
  });
  expect(groupAchievements(undefined)).toMatchObject({ groups: { daily: [] }, dailyEndAt: '' });
});
