import { addNetworkStateListener, type NetworkState, useNetworkState } from 'expo-network';

/** The phone counts as online until its state is known. */
const isOnline = (state: NetworkState) => state.isConnected !== false;

export function useIsOnline(): boolean {
  return isOnline(useNetworkState());
}

export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(isOnline(state)));
  return () => subscription.remove();
}
