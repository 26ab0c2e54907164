import { BackHandler } from 'react-native';
import type { WayBack } from './back';

/** Hands the phone's "back" to the app. When there is nothing to go back from, the phone leaves the app. */
export function followBack({ goBack }: WayBack): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
  return () => subscription.remove();
}
