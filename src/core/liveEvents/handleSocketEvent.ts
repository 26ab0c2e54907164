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

/** All others are of the game, perhaps of a challenge: what those are called is for the service to choose. */
const OF_ITEMS = /^(achievement|card|eth|market|pack|trade)\b/;

/**
 * They change the dollars, of which no other event tells. A purchase too: it may be another phone's, or one whose
 * answer this phone has given up.
 */
const DOLLAR_DEALS = ['market-bought', 'market-sold', 'market-offer-accepted', 'pack-purchased'];

const firstOf = (payload: unknown): unknown => (Array.isArray(payload) ? payload[0] : payload);

const announce =
  (alert: Partial<LiveAlert> | undefined): Thunk =>
  (dispatch) => {
    const type = alert?.alertType;
    if (!type) return;
    // What the user does on another phone comes like this as well. A quest brings its items when it is collected.
    if (type !== 'achievement') itemsChangedAtService();
    if (!OF_ITEMS.test(type)) dispatch(fromScreens.reloadOpenChallenges());
    if (DOLLAR_DEALS.includes(type)) dispatch(fetchUserFunds());
    const toast = Object.hasOwn(TOKEN_TOASTS, type) ? TOKEN_TOASTS[type] : undefined;
    if (toast) addFullscreenNotification({ ...toast, type: 'tokenization' });
    // Without a rank there is nothing to celebrate.
    const { circuit } = (alert.data ?? {}) as { circuit?: UserCircuitRank };
    if (type === 'ut-new-core-badge' && circuit) dispatch(celebrateRank(circuit));
  };

/** What the app does about one event of the service. In the end every event becomes an action of its own type. */
export const handleSocketEvent =
  ({ type, payload }: LiveEvent): Thunk =>
  (dispatch, getState) => {
    if (type === 'alert') {
      queryClient.invalidateQueries({ queryKey: alertsKey() });
      queryClient.invalidateQueries({ queryKey: alertsCountKey() });
      dispatch(announce(firstOf(payload) as Partial<LiveAlert> | undefined));
    }
    if (type === 'achievement') {
      recordServerChange();
      queryClient.invalidateQueries({ queryKey: [ACHIEVEMENTS_KEY] });
      const achievement = firstOf(payload) as Achievement | undefined;
      const isForced = !getState().app.isInMatch;
      if (achievement?.progress?.claimAvailable) dispatch(showFullScreenAchievement(achievement, isForced));
    }
    // Of crafts and rewards no alert tells, but something is paid.
    if (type === 'balance-change') itemsChangedAtService();
    if (type === 'fullscreen-alert') addFullscreenNotification({ title: type, subtitle: '' });

    const wasAway = getState().app.socketsStatus === 'reconnecting';
    if (type === 'socket/connected' && wasAway) dispatch(refetchAfterOutage());

    const only = Array.isArray(payload) && payload.length === 1 ? payload[0] : payload;
    dispatch({ type, payload: only });
  };
