import { type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { Component, type ErrorInfo, type PropsWithChildren } from 'react';
import { ErrorView } from '@/components/container/ErrorView';
import { strings } from '@/locales';
import { restartApp } from '@/platform/lifecycle/restart';
import { reportError } from '@/services/errors';

type Props = PropsWithChildren<{
  /** The screen's navigation. The boundary around the whole app has none. */
  navigation?: Pick<NavigationProp<ParamListBase>, 'addListener' | 'canGoBack' | 'goBack'>;
}>;

/** Reports a render error and offers a way out, where React would leave a blank page. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };
  private unsubscribe?: () => void;

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    reportError(error, { componentStack });
    // A tab stays mounted when it is left, so give it another try on the next visit.
    this.unsubscribe ??= this.props.navigation?.addListener('focus', () =>
      this.setState({ hasFailed: false }),
    );
  }

  override componentWillUnmount() {
    this.unsubscribe?.();
  }

  override render() {
    const { children, navigation } = this.props;
    if (!this.state.hasFailed) return children;
    const canGoBack = navigation?.canGoBack();
    return (
      <ErrorView
        message={strings.errorMessage}
        buttonText={canGoBack ? strings.goBack : strings.retry}
        onPress={() => (canGoBack ? navigation?.goBack() : restartApp())}
      />
    );
  }
}
