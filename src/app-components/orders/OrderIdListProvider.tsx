import { createContext, type ReactNode, useContext, useMemo } from 'react';

export type OrderIdListSettings = {
  /** Number of chips shown before the overflow chip. */
  maxShown: number;
  /** Whether pressing the overflow chip shows the rest. */
  allowExpand: boolean;
};

const defaults: OrderIdListSettings = { maxShown: 3, allowExpand: false };

const Settings = createContext(defaults);

type Props = { config?: Partial<OrderIdListSettings>; children?: ReactNode };

/** Configures every `OrderIdList` below it. */
export function OrderIdListProvider({ config, children }: Props) {
  const settings = useMemo(() => ({ ...defaults, ...config }), [config]);
  return <Settings.Provider value={settings}>{children}</Settings.Provider>;
}

export const useOrderIdList = () => useContext(Settings);
