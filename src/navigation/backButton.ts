import { BackHandler } from 'react-native';
import type { BackNavigation } from './backNavigation';

export function handleBackButton({ goBack, listenToSteps }: BackNavigation): () => void {
  const add = () => BackHandler.addEventListener('hardwareBackPress', goBack);
  let subscription = add();
  // When the side menu opens, it adds its own listener, and the last one is called first. Keep this one last, or "back"
  // would close the menu below a dialog.
  const stop = listenToSteps(() => {
    subscription.remove();
    subscription = add();
  });
  return () => {
    stop();
    subscription.remove();
  };
}
