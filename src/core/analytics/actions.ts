/*
 * Creates the Redux actions for analytics, through small functions that bring loosely typed
 * arguments into the shape of the payload.
 */
import { createAction } from '@reduxjs/toolkit';

export const TRACK = createAction<{ name: string; userId: string }>('analytics/track');
export const TRACK_WITH_PROPS = createAction<{ name: string; props: Record<string, unknown> }>(
  'analytics/trackwithprops',
);

interface Revenue {
  cost: number;
  coins: number;
  identifier: string;
  receipt: string;
  userId: number | string;
  /** Absent if the phone's app store hasn't sent its prices. */
  currencyCode?: string;
}

const REVENUE = createAction<Revenue>('analytics/revenue');

export const analyticsTrackEvent = (name: string, userId: number | string) =>
  TRACK({ name, userId: String(userId) });

export const analyticsTrackEventWithProps = (name: string, props: Record<string, unknown>) =>
  TRACK_WITH_PROPS({ name, props });

/**
 * The three untyped values are converted here, and the other fields pass through as they are.
 * Coins of '500' become the number 500, while a missing receipt becomes the text 'undefined'.
 */
export const analyticsRevenueEvent = ({
  coins,
  identifier,
  receipt,
  ...rest
}: Omit<Revenue, 'coins' | 'identifier' | 'receipt'> & Record<'coins' | 'identifier' | 'receipt', unknown>) =>
  REVENUE({ ...rest, coins: Number(coins), identifier: String(identifier), receipt: String(receipt) });
