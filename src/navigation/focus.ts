import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

/* On phones the keyboard and screen readers keep their place by themselves. */

export const followFocus = () => () => {};

export const useEntered = (_isOpen: boolean) => useRef<ViewInstance>(null);
