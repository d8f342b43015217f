import { useEffect } from 'react';

/** By then the list has rendered. */
const DELAY_MS = 1000;

const preload = () =>
  void Promise.all([
    import('../product/PickingProductDetails'),
    import('../scanner/ModalBarcodeScan'),
    import('../search/ModalProductSearch'),
    import('../stockouts/ModalSelectOrder'),
  ]).catch(() => {});

/** Between the shelves the network often drops: the screens that the list opens must be loaded. */
export function usePreloadedScreens(): void {
  useEffect(() => {
    const timer = setTimeout(preload, DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
}
