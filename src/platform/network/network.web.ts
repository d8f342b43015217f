import { type Network } from './network.types';

export const network: Network = {
  watch: (listener) => {
    const first = setTimeout(() => listener(navigator.onLine));
    // The event says what happened; by the time it arrives the browser may already say otherwise.
    const tell = ({ type }: Event) => listener(type === 'online');
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
