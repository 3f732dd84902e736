import NetInfo from '@react-native-community/netinfo';

export function onConnectivity(listener: (isConnected: boolean) => void): () => void {
  return NetInfo.addEventListener((state) => listener(state.isConnected ?? true));
}
