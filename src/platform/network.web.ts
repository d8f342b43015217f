import { type Network } from './network.types';

export const network: Network = {
  watch: (listener) => {
    const tell = () => listener(navigator.onLine);
    const first = setTimeout(tell);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
