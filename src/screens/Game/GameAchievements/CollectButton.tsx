import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Achievement } from '@/data/records';
import { t } from '@/translations/t';
import { QuestReward } from './QuestReward';
import { claimGameAchievement } from './slice';

export function CollectButton({ quest }: { quest: Achievement }) {
  const dispatch = useAppDispatch();
  const { loading, claimed } = useAppSelector(({ screens }) => screens.game.GameAchievements);
  const isClaiming = loading > 0;
  return (
    <PillButton
      shortCooldown
      size="small"
      look="success"
      label="COLLECT"
      translationKey="button_collect"
      accessibilityLabel={`${t('button_collect', 'COLLECT')} ${quest.description}`}
      loading={isClaiming && claimed === quest.id}
      disabled={isClaiming && claimed !== quest.id}
      onPress={() => dispatch(claimGameAchievement(quest))}
    >
      <QuestReward quest={quest} />
    </PillButton>
  );
}
