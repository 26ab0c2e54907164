import { fromScreens } from '@/core/fromScreens';
import { fetchUserFunds } from '@/core/session/operations';
import { queryClient } from '@/data/queryClient';
import { ACHIEVEMENTS_KEY, alertsCountKey, alertsKey, itemsChangedAtService } from '@/data/queryHooks';
import type { Achievement, LiveAlert, LiveEvent, UserCircuitRank } from '@/data/records';
import { recordServerChange } from '@/network/serverChanges';
import type { Thunk } from '@/network/types';
import { addFullscreenNotification } from '@/routes/fullscreen';
import { showFullScreenAchievement } from './achievementQueue';
import { celebrateRank } from './celebrations';
import { refetchAfterOutage } from './refetchAfterOutage';

const TOKEN_TOASTS: Record<string, { title: string; subtitle: string }> = {
  'eth-card-created': { title: 'Tokenization Complete', subtitle: 'Your card has finished tokenizing' },
  'eth-card-trade-enabled': {
    title: 'Token received by wallet',
    subtitle: 'Your card has finished processing',
  },
  'eth-card-trade-disabled': {
    title: 'Token received back from wallet',
    subtitle: 'Your card has finished processing',
  },
};

/** Types of alerts that aren't about a challenge. The service doesn't promise the names of those that are. */
const NOT_ABOUT_CHALLENGES = /^(achievement|card|eth|market|pack|trade)\b/;

/** Types of alerts after which the user's dollars may have changed: `balance-change` only reports coins. */
const DOLLAR_ALERTS = ['market-bought', 'market-sold', 'market-offer-accepted', 'pack-purchased'];

const firstOf = (payload: unknown): unknown => (Array.isArray(payload) ? payload[0] : payload);

const handleAlert =
  (alert: Partial<LiveAlert> | undefined): Thunk =>
  (dispatch) => {
    const type = alert?.alertType;
    if (!type) return;
    // Alerts also report what the user does on another phone. A completed quest brings no items until it is claimed.
    if (type !== 'achievement') itemsChangedAtService();
    if (!NOT_ABOUT_CHALLENGES.test(type)) dispatch(fromScreens.reloadOpenChallenges());
    if (DOLLAR_ALERTS.includes(type)) dispatch(fetchUserFunds());
    const toast = Object.hasOwn(TOKEN_TOASTS, type) ? TOKEN_TOASTS[type] : undefined;
    if (toast) addFullscreenNotification({ ...toast, type: 'tokenization' });
    const { circuit } = (alert.data ?? {}) as { circuit?: UserCircuitRank };
    if (type === 'ut-new-core-badge' && circuit) dispatch(celebrateRank(circuit));
  };

export const handleSocketEvent =
  ({ type, payload }: LiveEvent): Thunk =>
  (dispatch, getState) => {
    if (type === 'alert') {
      queryClient.invalidateQueries({ queryKey: alertsKey() });
      queryClient.invalidateQueries({ queryKey: alertsCountKey() });
      dispatch(handleAlert(firstOf(payload) as Partial<LiveAlert> | undefined));
    }
    if (type === 'achievement') {
      recordServerChange();
      queryClient.invalidateQueries({ queryKey: [ACHIEVEMENTS_KEY] });
      const achievement = firstOf(payload) as Achievement | undefined;
      const isForced = !getState().app.isInMatch;
      if (achievement?.progress?.claimAvailable) dispatch(showFullScreenAchievement(achievement, isForced));
    }
    // The user's items may have changed too: crafts and claimed rewards send no alert.
    if (type === 'balance-change') itemsChangedAtService();
    if (type === 'fullscreen-alert') addFullscreenNotification({ title: type, subtitle: '' });

    const wasAway = getState().app.socketsStatus === 'reconnecting';
    if (type === 'socket/connected' && wasAway) dispatch(refetchAfterOutage());

    const unwrapped = Array.isArray(payload) && payload.length === 1 ? payload[0] : payload;
    dispatch({ type, payload: unwrapped });
  };
