import { useRef } from 'react';
import type { View } from 'react-native';

/** Phones leave a covered screen's entrances alone. */
export const useEndedEntrances = (_isShown: boolean) => useRef<View>(null);
