/*
 * Checks the check-in sheet's bottom padding inside a tab bar layout with a bottom inset of 48.
 */
import { render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PageView } from '@/components/container/PageView';
import { AboveTabBar } from '@/platform/display/bottomInset';
import { dims } from '@/theme/dims';
import { ModalCheckinInfo } from './ModalCheckinInfo';

test('the sheet covers the tab bar, and keeps its button above the navigation bar', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, right: 0, bottom: 48, left: 0 }}>
      <AboveTabBar.Provider value>
        <ModalCheckinInfo message="Too far" onClose={() => {}} />
      </AboveTabBar.Provider>
    </SafeAreaInsetsContext.Provider>,
  );
  // `PageView` is a component, so the search goes down to the first host element, whose type is a
  // string and which carries the resulting style.
  const sheet = screen.UNSAFE_getByType(PageView).find(({ type }) => typeof type === 'string');
  expect(sheet).toHaveStyle({ paddingBottom: dims.horizontalSpace + 48 });
});
