import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

export interface ArrivalProps {
  /** How the screen or modal comes in. */
  move: 'slide' | 'rise' | 'fade' | 'none';
  /** What lies beneath stays drawn afterwards. */
  isSeeThrough?: boolean;
  children: ReactNode;
}

/* Phones move a new screen into its place by themselves, and take no touches meanwhile. */

export const Arrival = ({ children }: ArrivalProps) => children;

/** What a screen's options have until it has arrived. */
export const ARRIVING: NativeStackNavigationOptions = {};

export const TouchPause = () => null;
