import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Achievement } from '@/data/records';
import { t } from '@/translations/t';
import { QuestReward } from './QuestReward';
import { claimGameAchievement } from './slice';

/** Collects a quest's reward; only one at a time. */
export function CollectButton({ quest }: { quest: Achievement }) {
  const dispatch = useAppDispatch();
  const claiming = useAppSelector(({ screens }) => screens.game.GameAchievements.claiming);
  return (
    <PillButton
      size="small"
      look="success"
      label="COLLECT"
      translationKey="button_collect"
      accessibilityLabel={`${t('button_collect', 'COLLECT')} ${quest.description}`}
      loading={claiming === quest.id}
      disabled={claiming !== undefined && claiming !== quest.id}
      onPress={() => dispatch(claimGameAchievement(quest.id))}
    >
      <QuestReward quest={quest} />
    </PillButton>
  );
}
