import { StoreProvider } from '@/store';
import { AppNavigator } from './navigator/AppNavigator';
import { ContextManagerProvider } from './session/ContextManagerProvider';

export function App() {
  return (
    <StoreProvider>
      <ContextManagerProvider>
        <AppNavigator />
      </ContextManagerProvider>
    </StoreProvider>
  );
}
