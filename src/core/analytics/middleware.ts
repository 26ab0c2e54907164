/*
 * Watches the Redux actions that pass by and turns logins, logouts, category and season changes
 * and the two track actions into analytics events. An action matches at most one branch, and
 * others just pass through.
 */
import type { Middleware } from '@reduxjs/toolkit';
import { SET_CATEGORY, SET_SEASON } from '@/core/app/slice';
import { LOGOUT, login } from '@/core/session/slice';
import type { AnalyticsAdapter } from './AnalyticsAdapter';
import { TRACK, TRACK_WITH_PROPS } from './actions';
import { sendEvent } from './sendEvent';

/** Sends analytics events for some actions, after the reducers have run, so that analytics never delays them. */
export const analyticsMiddleware =
  (adapter: AnalyticsAdapter): Middleware =>
  () =>
  (next) =>
  (action) => {
    next(action);
    if (login.match(action)) {
      const { email, username } = action.payload.user;
      adapter.setUser({ email, username });
      adapter.logTrackEvent('Click Login', {});
    } else if (LOGOUT.match(action)) {
      adapter.unsetUser();
      adapter.logTrackEvent('Click Logout', {});
    } else if (SET_CATEGORY.match(action)) {
      adapter.logTrackEvent(`Set Category ${action.payload}`, { category: action.payload });
      adapter.setActiveCategory(String(action.payload));
    } else if (SET_SEASON.match(action)) {
      adapter.logTrackEvent('Set Season', { season: action.payload });
    } else if (TRACK.match(action)) {
      // The id is a string, not an object, so `sendEvent` wraps it as `{ eventData: userId }`.
      sendEvent(action.payload.name, action.payload.userId);
    } else if (TRACK_WITH_PROPS.match(action)) {
      // The spread gives a plain object, which `sendEvent` passes on as the parameters themselves
      // if it isn't empty.
      sendEvent(action.payload.name, { ...action.payload.props });
    }
  };
