import { createContext, type ReactNode, useContext, useMemo } from 'react';

export type OrderIdListSettings = {
  /** Chips shown before the one that counts the rest. */
  maxShown: number;
  /** Whether a press on that one shows the rest. */
  allowExpand: boolean;
};

const defaults: OrderIdListSettings = { maxShown: 3, allowExpand: false };

const Settings = createContext(defaults);

type Props = { config?: Partial<OrderIdListSettings>; children?: ReactNode };

/** Settles for a whole screen how its lists of orders behave. */
export function OrderIdListProvider({ config, children }: Props) {
  const settings = useMemo(() => ({ ...defaults, ...config }), [config]);
  return <Settings.Provider value={settings}>{children}</Settings.Provider>;
}

export const useOrderIdList = () => useContext(Settings);
