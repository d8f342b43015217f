import { useMemo } from 'react';
import { type OrderProduct } from '@/model/Product';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';

/** A product from the route params, with the stock that has been looked up since. */
export function useProductWithStock<Product extends OrderProduct | undefined>(
  product: Product,
  questId: string,
): Product {
  const stock = useAppSelector(
    (state) =>
      product &&
      selectors.SubmissionSelector.getSubmission(state, questId)?.productsStock[product.id],
  );
  return useMemo(() => (stock === undefined ? product : { ...product, stock }), [product, stock]);
}
