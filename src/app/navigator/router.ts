import { type NavigationAction, type NavigationState, type Router } from '@react-navigation/native';
import { type NavigatorNode } from '@/model/routes';
import { paramsFor, resolve } from './resolve';

type Overrides = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
) => Partial<Router<State, Action>>;

type NamedPayload = { name: string; params?: object };

function payloadOf(action: NavigationAction): NamedPayload | undefined {
  const payload = action.payload as NamedPayload | undefined;
  return typeof payload?.name === 'string' ? payload : undefined;
}

/**
 * Router override for the app's name resolution: from the focused screen outwards, and at each
 * navigator on the way down into all its descendants.
 */
export function routerOf(node: NavigatorNode): Overrides {
  return (original) => ({
    getStateForAction(state, action, options) {
      const payload = payloadOf(action);
      if (!payload) return original.getStateForAction(state, action, options);

      if (action.type === 'NAVIGATE') {
        const found = resolve(node, payload.name, payload.params);
        if (!found) return null;
        return original.getStateForAction(
          state,
          { ...action, payload: { ...payload, ...found, pop: true, merge: true } },
          options,
        );
      }
      // Other actions pass through, so that a reselected tab keeps its state.
      if (action.type !== 'PUSH' && action.type !== 'REPLACE') {
        return original.getStateForAction(state, action, options);
      }
      // PUSH and REPLACE only target this navigator's own routes.
      const route = Object.hasOwn(node.routes, payload.name)
        ? node.routes[payload.name]
        : undefined;
      const params = paramsFor(route, payload.params);
      return original.getStateForAction(
        state,
        { ...action, payload: { ...payload, params } },
        options,
      );
    },
  });
}

/** Keeps one child at a time: the previous child's state is discarded, and back does nothing. */
export function switchRouterOf(node: NavigatorNode): Overrides {
  const overrides = routerOf(node);
  return (original) => {
    const { getStateForAction = original.getStateForAction } = overrides(original);
    return {
      getStateForAction(state, action, options) {
        if (action.type === 'GO_BACK' || action.type.startsWith('POP')) return null;
        const next = getStateForAction(state, action, options);
        if (!next || next.routes.length < 2) return next;
        return { ...next, index: 0, routes: next.routes.slice(-1) } as typeof next;
      },
    };
  };
}
