import { type NavigatorNode, type RouteNode } from '@/model/routes';

type Params = object | undefined;

function isDrawer(node: NavigatorNode) {
  return node.kind === 'pickingDrawer' || node.kind === 'deliveryDrawer';
}

function own(node: NavigatorNode, name: string): RouteNode | undefined {
  return Object.hasOwn(node.routes, name) ? node.routes[name] : undefined;
}

/**
 * The parameters for a route: those given, and where it holds a navigator also the way to that
 * navigator's first route, which gets them as its own.
 */
export function paramsFor(route: RouteNode | undefined, params: Params): Params {
  if (!route || route === 'screen') return params;
  // The toolkit hands a way that leads further in from navigator to navigator, as parameters.
  const { screen } = (params ?? {}) as { screen?: unknown };
  if (typeof screen === 'string' && own(route, screen)) return params;
  const [first] = Object.entries(route.routes);
  if (!first) return params;
  const [name, node] = first;
  return { ...params, screen: name, params: paramsFor(node, params), ...landing };
}

/** How a nested route is opened: going back to one of that name, with its parameters merged. */
const landing = { pop: true, merge: true };

/**
 * Where a name leads from this navigator: one of its own routes, or one further down. Null when
 * it is not to be found below, and whoever holds this navigator has to look.
 */
export function resolve(
  node: NavigatorNode,
  name: string,
  params: Params,
): { name: string; params: Params } | null {
  const direct = own(node, name);
  if (direct) return { name, params: paramsFor(direct, params) };
  for (const [child, below] of Object.entries(node.routes)) {
    if (below === 'screen' || isDrawer(below)) continue;
    const found = resolve(below, name, params);
    if (found) {
      return {
        name: child,
        params: { screen: found.name, params: found.params, ...landing, initial: false },
      };
    }
  }
  return null;
}
