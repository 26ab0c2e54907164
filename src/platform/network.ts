import { addNetworkStateListener, type NetworkState, useNetworkState } from 'expo-network';

/** Until the phone has answered, it counts as online. */
const isOnline = (state: NetworkState) => state.isConnected !== false;

export function useIsOnline(): boolean {
  return isOnline(useNetworkState());
}

/** Calls the listener at every change of the connection. Gives the operation that ends it. */
export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(isOnline(state)));
  return () => subscription.remove();
}
