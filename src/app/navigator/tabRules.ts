import { UserTypeId } from '@/model/User';
import { type NavigationState } from '@/services/navigation/navigation';

/** Whether the tab bar is visible, given the focused tab and its stack. */
export function isTabBarVisible(
  tab: string,
  stack: NavigationState | undefined,
  userTypeId: number,
) {
  if (tab === 'Notifications') return true;
  if (tab === 'Tasks' && userTypeId === UserTypeId.TRAINEE) return false;
  const depth = stack?.index ?? 0;
  if (depth === 0) return true;
  const params = stack?.routes[depth]?.params as { forceTabBar?: boolean } | undefined;
  return tab === 'Tasks' && params?.forceTabBar === true;
}
