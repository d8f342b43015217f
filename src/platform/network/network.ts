import NetInfo from '@react-native-community/netinfo';
import { type Network } from './network.types';

export const network: Network = {
  watch: (listener) => NetInfo.addEventListener((state) => listener(state.isInternetReachable)),
};
