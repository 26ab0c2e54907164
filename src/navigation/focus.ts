import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

/* Phones restore the focus of keyboards and screen readers by themselves. */

export const restoreFocus = () => () => {};

export const useFocusOnOpen = (_isOpen: boolean) => useRef<ViewInstance>(null);
