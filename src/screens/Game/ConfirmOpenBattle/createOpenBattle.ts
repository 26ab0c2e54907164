import { addNotification } from '@/core/toasts/slice';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { myBattles } from '../PVPOpenBattles/slice';
import { confirmOpenBattleSlice } from './slice';

interface OpenBattle {
  rosterId: number;
  /** Exactly two. */
  bannedMapIds: readonly number[];
  message: string;
  onSuccess: () => void;
}

export const createOpenBattle = ({ onSuccess, ...battle }: OpenBattle): AppAction =>
  confirmOpenBattleSlice.invite(battle, {
    onSent: (earlier) => (dispatch) => {
      onSuccess();
      dispatch(
        addNotification({
          type: 'success',
          title: t('notification_openBattleCreated', 'Create open PVP battle success'),
          subtitle:
            earlier ??
            t('notification_youCreatedOpenBattle', 'You have successfully created an open PVP battle.'),
        }),
      );
      dispatch(myBattles.load());
    },
    failedTitle: t('notification_openBattleNotCreated', 'Open PVP battle was not created'),
  });
