/*
 * Turns a deep link's URL into a tagged value that says what the link asks for, without carrying
 * anything out. parseLink tries the special forms first and the general app prefixes last, and the
 * first match decides. Each form's remaining path then goes to its own parser, which checks the
 * parts and answers "nothing" for what it does not know. Prefixes and action names come from the
 * device config.
 */
import { type Destination } from '@/model/routeParams';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { k } from '@/services/config';

export type ParsedLink =
  | { kind: 'nothing' }
  | { kind: 'environment'; value?: string }
  | { kind: 'checkinFallback' | 'geolocationFallback' | 'checkOut' }
  | { kind: 'ordersHandler'; isOn: boolean }
  | { kind: 'superviseStore'; storeId: number }
  | {
      kind: 'productAnswer';
      questId: string;
      productId: string;
      state: ProductState;
      /**
       * Holds a single entry, from question key to value, such as { 7: '2' }.
       */
      answer: Record<string, string>;
    }
  | ({ kind: 'route' } & Destination)
  | { kind: 'task'; reference: string; isAssignment: boolean; opensForm: boolean };

/**
 * Read once on import, so the config must be filled by then.
 */
const device = k.device;
const nothing: ParsedLink = { kind: 'nothing' };

/** Routes by the first path segment. */
const screens = new Map<string | undefined, Destination>([
  ['profile', { route: 'ProfileScreen' }],
  ['training', { route: 'TargetsListScreen' }],
  ['notifications', { route: 'NoticesScreen' }],
  ['wallet', { route: 'BalanceScreen' }],
  ['reservations', { route: 'ReservationsScreen' }],
  ['ranking', { route: 'ReservationsScreen', params: { goToRanking: true } }],
  ['releases', { route: 'ProfileScreen', params: { goToReleasesNotes: true } }],
  ['updateprofile', { route: 'ProfileScreen', params: { goToUpdateProfile: true } }],
  ['referrals', { route: 'ProfileScreen', params: { goToReferrals: true } }],
]);

/** Undefined if the URL contains none of the prefixes. */
function stripPrefixes(url: string, ...prefixes: string[]): string | undefined {
  if (!prefixes.some((prefix) => url.includes(prefix))) return undefined;
  // Removes the first occurrence of each prefix in turn; one that is absent changes nothing.
  return prefixes.reduce((rest, prefix) => rest.replace(prefix, ''), url);
}

/** Parses a deep link. The caller decides whether and when it may run. */
export function parseLink(url: string, hasEnvironmentSwitch: boolean): ParsedLink {
  if (hasEnvironmentSwitch && url.includes(device.APP_DEEP_LINK_YAF)) return parseEnvironment(url);

  // Must precede the general prefixes, which would leave "action" as the first segment, and no
  // screen has that name. An unknown action ends here as well.
  const action = stripPrefixes(url, device.APP_DEEP_LINK_ACTION, device.APP_DEEP_LINK_URL_ACTION);
  if (action !== undefined) return parseAction(action);

  if (url.includes(device.APP_DEEP_LINK_SOFT_REJECT)) {
    return { kind: 'route', route: 'NoticesScreen' };
  }

  const teamPath = stripPrefixes(
    url,
    device.APP_DEEP_LINK_SCHEME_TEAM,
    device.APP_DEEP_LINK_URL_BASE_TEAM,
  );
  if (teamPath !== undefined) {
    // Segments after the reference are dropped, unlike in parsePath, so a team link cannot name a
    // view.
    const [first, reference] = teamPath.split('/');
    if (first !== 'task' || !reference) return nothing;
    return { kind: 'task', reference, isAssignment: false, opensForm: true };
  }

  if (url.includes(device.APP_DEEP_LINK_GEOLOCATION_FALLBACK)) {
    return { kind: 'geolocationFallback' };
  }

  // Last, because the special links above start with the same scheme or host.
  const path = stripPrefixes(url, device.APP_DEEP_LINK_URL_BASE, device.APP_DEEP_LINK_SCHEME);
  return path === undefined ? nothing : parsePath(path);
}

function parseEnvironment(url: string): ParsedLink {
  const parts = url.split('/');
  if (parts.length !== 4) return { kind: 'environment' };
  return { kind: 'environment', value: parts[3] === 'reset' ? '' : parts[3] };
}

function parseAction(action: string): ParsedLink {
  // The cases need the whole action to match; actions that carry arguments are recognised below by
  // their name.
  switch (action) {
    case device.APP_DEEP_LINK_CHECKIN_FALLBACK:
      return { kind: 'checkinFallback' };
    case device.APP_DEEP_LINK_OH_ENABLED:
      return { kind: 'ordersHandler', isOn: true };
    case device.APP_DEEP_LINK_OH_DISABLED:
      return { kind: 'ordersHandler', isOn: false };
    case 'checkout':
      return { kind: 'checkOut' };
  }
  if (action.includes('modify_product')) return parseProductAnswer(action);
  if (action.includes('supervise_store/')) {
    const storeId = action.split('/')[1] ?? '';
    // Number alone would turn an empty id into 0 and "1e3" into 1000, so just digits pass.
    return /^\d+$/.test(storeId) ? { kind: 'superviseStore', storeId: Number(storeId) } : nothing;
  }
  return nothing;
}

/** These strings become object keys, so reject Object.prototype's names, such as "__proto__". */
const isSafeKey = (text: string | undefined): text is string => !!text && !(text in {});

function parseProductAnswer(action: string): ParsedLink {
  // For "modify_product/345/p1/IN_CART/7/2" this gives quest 345, product p1, key 7 and value 2. A
  // missing value becomes an empty answer, but a missing key rejects the link.
  const [, questId, productId, state = '', key, value = ''] = action.split('/');
  if (!isSafeKey(questId) || !isSafeKey(productId) || !isSafeKey(key)) return nothing;
  // An own-property check, since "toString" would be found on the prototype.
  if (!Object.hasOwn(PRODUCT_STATE, state)) return nothing;
  return {
    kind: 'productAnswer',
    questId,
    productId,
    state: PRODUCT_STATE[state as ProductState],
    answer: { [key]: value },
  };
}

function parsePath(path: string): ParsedLink {
  // Read before the next line removes the marker, which leaves "task/345" of
  // "assignment/task/345".
  const isAssignment = path.includes(device.APP_DEEP_LINK_ASSIGNMENT_PATH);
  const [first, ...rest] = path.replace(device.APP_DEEP_LINK_ASSIGNMENT_PATH, '').split('/');
  // Joined again because a reference may contain slashes: a view as in "345/chat", or the base64
  // of an encrypted one.
  const reference = rest.join('/');
  if (first === 'task' && reference) {
    return { kind: 'task', reference, isAssignment, opensForm: false };
  }
  // A Map has no inherited keys, so "constructor" finds no screen.
  const screen = screens.get(first);
  return screen ? { kind: 'route', ...screen } : nothing;
}
