import { BackHandler } from 'react-native';
import type { BackNavigation } from './backNavigation';

/** Handles Android's back button. If `goBack` returns false, Android closes the app. */
export function handleBackButton({ goBack }: BackNavigation): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
