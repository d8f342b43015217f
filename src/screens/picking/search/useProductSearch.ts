/*
 * Runs the product search: it keeps the typed text, fetches remote results, and leads a chosen
 * product to the detail screen. The list is derived on each change from the order's own products,
 * the last remote results and the text. A chosen product normally passes through a stock lookup
 * before it opens, but in local-only mode it opens at once. Searches and lookups each have their
 * own request tracker, so typing does not cancel a lookup.
 */
import { DrawerActions } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { pause } from '@/lib/pause';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { type Quest } from '@/model/Quest';
import { type ProductSearchParams } from '@/model/routeParams/picking';
import { SUBMISSION_STEP } from '@/model/Submission';
import { productProperties } from '@/screens/forms/shared/productDetail/productRules';
import { batchProperties } from '@/services/analytics/taskEventProperties';
import { searchProducts } from '@/services/api/restApi';
import { showBlockingAlert } from '@/services/device/alerts';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { readRecord } from '@/store/readRecord';
import { analyticsTrack } from '@/utils';
import { getDetailParams, lookUpProduct, showSameProductError } from '../product/capture';
import { type DetailTarget } from '../product/storedProducts';
import { filterProducts, getSearchTarget, isReplacedProduct, mergeResults } from './searchRules';

/**
 * Counted after trimming: "mil " has three characters and filters locally, while "milk" also asks
 * the server.
 */
const MIN_REMOTE_QUERY_LENGTH = 4;
const REPORTING_MS = 2000;
/** Lets the overlay close first: iOS drops an alert that is shown over a closing modal. */
const ALERT_DELAY_MS = 500;

function track(event: string, quest: Quest, product?: OrderProduct) {
  const { brand, pickingAndDelivery: order } = quest;
  analyticsTrack(event, {
    source: 'SEARCH_PRODUCT_SCREEN',
    typeOfTask: quest.type,
    taskId: quest.id,
    orderId: order?.externalOrderId ?? '',
    brandName: brand?.name ?? '',
    ...batchProperties(quest),
    ...(product && productProperties(product)),
    totalWeight: order?.orderInfo?.totalWeight,
    timestamp: Date.now(),
    brand: brand?.name,
  });
}

export function useProductSearch(
  navigation: ScreenNavigation<'FormProductSearch'>,
  params: ProductSearchParams,
) {
  const { quest, schema, localSearchOnly } = params;
  const [query, setQuery] = useState('');
  const [results, setResults] = useState<OrderProduct[]>([]);
  const [isSearching, setSearching] = useState(false);
  const [overlayText, setOverlayText] = useState<string>();
  const searches = useLatestRequest();
  const lookups = useLatestRequest();
  const isMounted = useIsMounted();

  // The stored record is read when the memo runs, not subscribed to, so products added later do
  // not appear until the schema or the quest changes. A schema without products gives an empty
  // list even if the record holds additional ones.
  const own = useMemo(() => {
    if (!schema.products?.length) return [];
    return [...schema.products, ...Object.values(readRecord(quest.id)?.additionalProducts ?? {})];
  }, [schema, quest.id]);
  const all = useMemo(() => mergeResults(own, results), [own, results]);
  const products = useMemo(() => filterProducts(all, query), [all, query]);

  async function search(text: string) {
    setQuery(text);
    // Must run before the early return below. When "milk" is shortened to "mil", no new request
    // starts, but the pending reply for "milk" becomes outdated and is dropped.
    const isLatest = searches.begin();
    const term = text.trim();
    const isRemote = !localSearchOnly && term.length >= MIN_REMOTE_QUERY_LENGTH;
    setSearching(isRemote);
    if (!isRemote) return;
    const { data } = await searchProducts<OrderProduct>(term, quest.brand?.id);
    if (!isLatest()) return;
    setSearching(false);
    // An empty reply leaves the earlier results in place. They do no harm to the list, since
    // `filterProducts` still tests them against the current text.
    if (data?.length) setResults(data);
  }

  const openDetail = (target: DetailTarget) =>
    navigation.replace(SUBMISSION_STEP.PICKING_PRODUCT_DETAILS, getDetailParams(params, target));

  async function checkStock(chosen: OrderProduct) {
    const isLatest = lookups.begin();
    setOverlayText(strings.checking_stocks);
    const { found } = await lookUpProduct(chosen.sku ?? '', quest);
    // After a newer lookup has begun, this one must not touch the overlay, which now belongs to
    // the other.
    if (!isLatest()) return;
    setOverlayText(undefined);
    if (!navigation.isFocused()) return;

    const orderId = quest.pickingAndDelivery?.externalOrderId;
    const event = { brand: quest.brand?.name, orderId, questId: quest.id, product: products };
    const sku = found?.sku || chosen.sku;
    if (!sku) {
      showBlockingAlert(strings.errorOops, strings.notAvailable);
      return analyticsTrack('scan_manually_error', event);
    }
    // The lookup may answer with another SKU than the chosen one. A product already in the list is
    // preferred, and `all` is searched so that the typed text cannot hide it. The check for the
    // replaced product is repeated below because `select` tested only the chosen product.
    const product = all.find((listed) => listed.sku === sku) ?? (found?.sku ? found : chosen);
    if (isReplacedProduct(params, product)) return showSameProductError();
    analyticsTrack('scan_manually_correct', { ...event, available: true });
    openDetail(getSearchTarget(params, product, readRecord(quest.id)));
  }

  function select(product: OrderProduct) {
    // Ignores a second tap once the detail screen has taken over.
    if (!navigation.isFocused()) return;
    track('SELECT_PRODUCT', quest, product);
    if (localSearchOnly) openDetail({ product, scanned: product.scanned });
    else if (isReplacedProduct(params, product)) showSameProductError();
    else void checkStock(product);
  }

  /** There is no endpoint for this report: the worker is only thanked. */
  async function report() {
    setOverlayText(strings.reporting);
    await pause(REPORTING_MS);
    setOverlayText(undefined);
    await pause(ALERT_DELAY_MS);
    // The worker may have left during the two and a half seconds of waiting.
    if (isMounted.current) showBlockingAlert(strings.ready, strings.thanks_for_your_report);
  }

  // These functions need a lasting identity: with a new `toggleDrawer` on each render, the effect
  // below would set the route params again each time and so cause another render.
  const handlers = useStable({
    onChangeQuery: (text: string) => void search(text),
    onProductSelected: select,
    onPressReport: () => void report(),
    toggleDrawer: () => {
      track('SELECT_HAMBURGER_MENU', quest);
      navigation.dispatch(DrawerActions.toggleDrawer());
    },
  });
  const { toggleDrawer } = handlers;
  useEffect(() => navigation.setParams({ toggleDrawer }), [navigation, toggleDrawer]);

  return { query, products, isSearching, overlayText, ...handlers };
}
