import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** Phones don't replay a screen's animations when it is shown again. */
export const useFinishedEntrances = (_isShown: boolean) => useRef<ViewInstance>(null);
