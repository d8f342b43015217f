import { type NavigatorNode, type RouteNode } from '@/model/routes';

type Params = object | undefined;

function isDrawer(node: NavigatorNode) {
  return node.kind === 'pickingDrawer' || node.kind === 'deliveryDrawer';
}

function ownRoute(node: NavigatorNode, name: string): RouteNode | undefined {
  return Object.hasOwn(node.routes, name) ? node.routes[name] : undefined;
}

/**
 * The params for a route. If it holds a navigator, they are also forwarded to that navigator's
 * first route.
 */
export function paramsFor(route: RouteNode | undefined, params: Params): Params {
  if (!route || route === 'screen') return params;
  // React Navigation passes a nested target down through the `screen` and `params` params.
  const { screen } = (params ?? {}) as { screen?: unknown };
  if (typeof screen === 'string' && ownRoute(route, screen)) return params;
  const [first] = Object.entries(route.routes);
  if (!first) return params;
  const [name, node] = first;
  return { ...params, screen: name, params: paramsFor(node, params), ...popAndMerge };
}

/** Pop back to an existing route of that name and merge its params. */
const popAndMerge = { pop: true, merge: true };

/**
 * Resolves a route name within this navigator or its descendants. Returns null if it is not found,
 * so that the action bubbles to the parent.
 */
export function resolve(
  node: NavigatorNode,
  name: string,
  params: Params,
): { name: string; params: Params } | null {
  const direct = ownRoute(node, name);
  if (direct) return { name, params: paramsFor(direct, params) };
  for (const [child, childNode] of Object.entries(node.routes)) {
    if (childNode === 'screen' || isDrawer(childNode)) continue;
    const found = resolve(childNode, name, params);
    if (found) {
      return {
        name: child,
        params: { screen: found.name, params: found.params, ...popAndMerge, initial: false },
      };
    }
  }
  return null;
}
