import type { Achievement, AchievementRewards } from '@/data/records';
import { rewardOf, sortAchievements } from './quests';

const quest = (id: number, min: number, max: number, part: Partial<Achievement> = {}) =>
  ({ id, completed: null, progress: { min, max, rewards: {} }, ...part }) as Achievement;

test('the quest that is closest to its target comes first, and completed ones come last', () => {
  const quests = [
    quest(1, 0, 0),
    quest(2, 1, 1, { completed: '2022-01-01' }),
    quest(3, 0, 5),
    quest(4, 1, 10),
    quest(5, 1, 2),
    quest(6, 2, 4),
    quest(7, 9, 10),
  ];
  expect(sortAchievements(quests).map(({ id }) => id)).toEqual([7, 5, 6, 4, 3, 1, 2]);
});

test.each<[Partial<AchievementRewards>, string, number]>([
  [{ coins: 50, silvercoins: 10 }, 'silvercoins', 10],
  [{ coins: 50, craftingcoins: 5, silvercoins: 0 }, 'craftingcoins', 5],
  [{ coins: 50 }, 'deruduvi', 50],
])('for a reward of %j, only the %s are shown', (rewards, costType, price) => {
  const shown = quest(1, 0, 1);
  expect(
    rewardOf({ ...shown, progress: { ...shown.progress, rewards: rewards as AchievementRewards } }),
  ).toEqual({
    costType,
    price,
  });
});
