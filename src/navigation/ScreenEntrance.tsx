import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

export interface ScreenEntranceProps {
  move: 'slide' | 'rise' | 'fade' | 'none';
  /** Keeps rendering the screen below. */
  isSeeThrough?: boolean;
  children: ReactNode;
}

/* Phones animate new screens natively. */

export const ScreenEntrance = ({ children }: ScreenEntranceProps) => children;

/** Options that `ScreenEntrance` needs in browsers. Phones need none. */
export const ENTRANCE_OPTIONS: NativeStackNavigationOptions = {};

export const TransitionTouchBlocker = () => null;
