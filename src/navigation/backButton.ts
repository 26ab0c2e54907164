import { BackHandler } from 'react-native';
import type { BackNavigation } from './backNavigation';

export function handleBackButton({ goBack }: BackNavigation): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
