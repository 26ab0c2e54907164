/*
 * Keeps each user's quest progress in memory, one set per user and category plus one for the
 * quests that all categories share. The methods reach quests through `of`, which creates a set on
 * first use, starts a new round when the old one has ended and counts the visit, so the rest works
 * on current quests. `advance` adds to `done` until a target is reached and `isClaimable` is set;
 * `claim` then hands out the reward and moves on to the next star. The quest objects are live
 * state, while `shown` builds what clients get.
 */
import type { Achievement, AchievementProgress, UserAchievements } from '@service/records';
import { notFound, refuse } from '../../core/Refusal';
import { cdnAddress } from '../../world/addresses';
import { domainState } from '../../world/parts';
import { DEMO } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import {
  GAME_QUESTS,
  type PlannedReward,
  plansOf,
  type QuestAction,
  type QuestList,
  type QuestPlan,
  type Round,
} from './plans';

/** Weeks are counted from January 5, 1970. */
const FIRST_MONDAY = 4 * DAY;

interface Quest {
  id: number;
  plan: QuestPlan;
  isGame: boolean;
  /**
   * Counted across all stars: a claim doesn't set it back, so 12 opened packs stay 12 when the
   * target moves from 10 to 30.
   */
  done: number;
  /** Number of stars that the user has collected. */
  tier: number;
  isClaimable: boolean;
  /**
   * Set when the last star is claimed; from then on `advance` skips the quest until it is reset. A
   * demo quest can have it while its reward is still waiting.
   */
  completed: string | null;
}

interface UserQuests {
  quests: Quest[];
  ends: Record<'daily' | 'weekly', number>;
}

const thumb = (url: string) => url.replace(/(\.\w+)$/, '_thumb$1');

function rewardOf({ catalogue }: World, categoryId: number, planned: PlannedReward) {
  const { coins = 0, silvercoins = 0, craftingcoins = 0, pack, card } = planned;
  const packs = catalogue.packTemplates
    .filter(({ name }) => pack !== undefined && name.includes(pack))
    .slice(0, 1);
  const cards = catalogue.cardTemplates
    .filter(
      (template) => template.categoryId === categoryId && template.treatment.tier === card && template.images,
    )
    .slice(0, 1);
  const amounts = (templates: { id: number }[]) => templates.map(({ id }) => ({ id, quantity: 1 }));
  return {
    rewards: {
      coins,
      silvercoins,
      craftingcoins,
      pack_templates: amounts(packs),
      card_templates: amounts(cards),
    },
    rewardResources: {
      packTemplates: packs.map(({ id, images }) => ({
        id,
        image: { size102: cdnAddress(thumb(images[0]?.url ?? '')) },
      })),
      cardTemplates: cards.map(({ id, images }) => ({ id, image: { size102: images?.size102 ?? '' } })),
    },
  };
}

/**
 * Claiming the last star leaves `tier` one past the end, so the index is capped: with twelve
 * targets, tier 12 still gives the target at index 11.
 */
const targetOf = ({ plan, tier }: Quest) => plan.targets[Math.min(tier, plan.targets.length - 1)] ?? 1;

/** The id of a quest tells which list it's in: quests of category 2 start at 2001, shared ones at 1. */
const firstIdOf = (list: QuestList) => (list === 'shared' ? 1 : list * 1000 + 1);
/**
 * Reverses `firstIdOf`: 2001 gives 2, while 7 gives 0, which falls back to 'shared'. A list must
 * therefore stay below 1000 quests.
 */
const listOf = (questId: number): QuestList => Math.floor(questId / 1000) || 'shared';

export const quests = domainState((world) => {
  const { clock, funds, items, live, alerts, users } = world;
  const known = new Map<string, UserQuests>();
  const demoId = users.byEmail(DEMO.email)?.id;

  const endOf = (round: 'daily' | 'weekly') => {
    const [length, start] = round === 'daily' ? [DAY, 0] : [7 * DAY, FIRST_MONDAY];
    // The `+ 1` puts the end strictly after now, even right on a boundary. For a weekly round at
    // day 12.5, (12.5 - 4) / 7 rounds down to 1, so the end is day 4 + 2 * 7 = 18.
    return start + (Math.floor((clock.now() - start) / length) + 1) * length;
  };

  function reset(quest: Quest) {
    Object.assign(quest, { done: 0, tier: 0, isClaimable: false, completed: null });
  }

  function create(userId: number, list: QuestList): UserQuests {
    const created = plansOf(list).map((plan, index): Quest => {
      const { done = 0, tier = 0, isCompleted, isClaimed } = (userId === demoId && plan.demo) || {};
      const quest: Quest = {
        id: firstIdOf(list) + index,
        plan,
        isGame: GAME_QUESTS.includes(plan),
        done,
        tier,
        isClaimable: false,
        completed: isCompleted || isClaimed ? clock.date(-DAY / 24) : null,
      };
      quest.isClaimable = !isClaimed && done >= targetOf(quest);
      return quest;
    });
    return { quests: created, ends: { daily: endOf('daily'), weekly: endOf('weekly') } };
  }

  // The new end is worked out from the clock, not from the old end, so one call is enough after
  // several missed rounds.
  function startRound(user: UserQuests, round: 'daily' | 'weekly') {
    for (const quest of user.quests) if (quest.plan.round === round) reset(quest);
    user.ends[round] = endOf(round);
  }

  function of(userId: number, list: QuestList): UserQuests {
    const key = `${userId} ${list}`;
    const user = known.get(key) ?? create(userId, list);
    known.set(key, user);
    for (const round of ['daily', 'weekly'] as const) {
      if (user.ends[round] <= clock.now()) startRound(user, round);
    }
    // Loading the quests counts as visiting the app today.
    for (const quest of user.quests) {
      // A claimed visit has `completed` set, so loading again the same day doesn't offer its
      // reward twice; the daily reset clears it.
      if (quest.plan.action === 'visit' && !quest.completed) {
        Object.assign(quest, { done: 1, isClaimable: true });
      }
    }
    return user;
  }

  const questsIn = (userId: number, categoryId: number) => [
    ...of(userId, categoryId).quests,
    ...of(userId, 'shared').quests,
  ];

  function shown(quest: Quest): Achievement {
    const { id, plan, tier, done, isClaimable, completed } = quest;
    const { rewards, rewardResources } = rewardOf(world, Math.floor(id / 1000), plan.reward);
    const max = targetOf(quest);
    // Tier 7 shows as level 3, since 7 / 3 rounds down to 2. The cap of 11 keeps a finished quest
    // at level 4 instead of 5.
    const progress: AchievementProgress = {
      min: Math.min(done, max),
      max,
      claimAvailable: isClaimable,
      rewards,
      currentLevel: Math.floor(Math.min(tier, 11) / 3) + 1,
      completedTier: Math.min(tier, 11),
    };
    return {
      id,
      title: plan.title,
      description: plan.description.replace('#', String(max)),
      completed: completed ?? undefined,
      singleTier: plan.targets.length === 1,
      progress,
      rewardResources,
    };
  }

  return {
    shownOf(userId: number, categoryId: number, isGameOnly: boolean): UserAchievements {
      const { ends } = of(userId, categoryId);
      const list = (round: Round) =>
        questsIn(userId, categoryId)
          .filter(({ plan, isGame }) => plan.round === round && (isGame || !isGameOnly))
          .map(shown);
      return {
        achievements: list('general'),
        daily: list('daily'),
        weekly: list('weekly'),
        dailyEndAt: new Date(ends.daily).toISOString(),
        weeklyEndAt: new Date(ends.weekly).toISOString(),
      };
    },

    claim(userId: number, questId: number) {
      const quest =
        of(userId, listOf(questId)).quests.find(({ id }) => id === questId) ??
        notFound('This quest doesn’t exist.');
      if (!quest.isClaimable) refuse('There’s no reward to collect.');
      const { coins, silvercoins, craftingcoins, pack_templates, card_templates } =
        shown(quest).progress.rewards;

      quest.isClaimable = false;
      quest.tier += 1;
      // More progress may already be there than one star needs. With 30 packs opened and targets
      // of 10, 30 and 60, claiming the first star makes the second claimable at once, and each
      // star takes its own claim.
      if (quest.tier >= quest.plan.targets.length) quest.completed ??= clock.date();
      else if (quest.done >= targetOf(quest)) quest.isClaimable = true;

      for (const { id } of pack_templates) items.addPack(id, userId);
      for (const { id } of card_templates) items.mintCard(id, userId);
      if (coins + silvercoins + craftingcoins > 0) {
        funds.change(
          userId,
          { deruduvi: coins, silvercoins, craftingcoins },
          'Quest reward',
          quest.plan.title,
        );
      }
      return shown(quest);
    },

    advance(userId: number, action: QuestAction, amount = 1, categoryId = 1) {
      for (const quest of questsIn(userId, categoryId)) {
        if (quest.plan.action !== action || quest.completed) continue;
        quest.done += amount;
        // True just once per star, as `isClaimable` then stays set until the claim or a reset.
        // Progress beyond the target is still counted, but no longer sent or alerted.
        const isReached = !quest.isClaimable && quest.done >= targetOf(quest);
        if (isReached) {
          quest.isClaimable = true;
          alerts.add(userId, 'achievement', { title: quest.plan.title });
        }
        if (isReached || !quest.isClaimable) live.send(userId, 'achievement', [shown(quest)]);
      }
    },

    reach(userId: number, title: string) {
      const quest =
        questsIn(userId, 1).find(({ plan }) => plan.title === title) ?? notFound('This quest doesn’t exist.');
      if (quest.completed) reset(quest);
      quest.done = targetOf(quest);
      quest.isClaimable = true;
      live.send(userId, 'achievement', [shown(quest)]);
    },
    endRound(userId: number, round: 'daily' | 'weekly') {
      // Progress is cleared right away, but `ends` keeps its value, as `endOf` gives the same time
      // until the round is really over.
      for (const list of [1, 'shared'] as const) startRound(of(userId, list), round);
    },
  };
});

/** Call this whenever a user does something that quests count. */
export const advanceQuests = (
  world: World,
  userId: number,
  action: QuestAction,
  amount?: number,
  categoryId?: number,
) => quests(world).advance(userId, action, amount, categoryId);
