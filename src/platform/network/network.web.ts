import { type Network } from './network.types';

export const network: Network = {
  watch: (listener) => {
    const first = setTimeout(() => listener(navigator.onLine));
    // Use the event type, because `navigator.onLine` may have changed again by now.
    const onChange = ({ type }: Event) => listener(type === 'online');
    window.addEventListener('online', onChange);
    window.addEventListener('offline', onChange);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', onChange);
      window.removeEventListener('offline', onChange);
    };
  },
};
