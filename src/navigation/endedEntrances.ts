import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** Phones leave a covered screen's entrances alone. */
export const useEndedEntrances = (_isShown: boolean) => useRef<ViewInstance>(null);
