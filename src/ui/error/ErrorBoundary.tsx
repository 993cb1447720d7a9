import { Component, type ComponentProps, type ComponentType, type ErrorInfo, type PropsWithChildren } from 'react';

import { attempt } from '@/device/attempt';
import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import { removeContentfulCache } from '@/services/content/contentCache';

import { ErrorFallback } from './ErrorFallback';
import { useLogError } from './useLogError';

type ErrorCatcherProps = PropsWithChildren<{
  onError: (error: unknown, info: ErrorInfo) => void;
  FallbackComponent: ComponentType<{ error: unknown }>;
}>;

type State = { caught?: { error: unknown } };

/** Catches errors that its children throw while they render. React allows this only for class components. */
class ErrorCatcher extends Component<ErrorCatcherProps, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { caught: { error } };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo): void {
    this.props.onError(error, info);
  }

  override render() {
    const { FallbackComponent, children } = this.props;
    return this.state.caught ? <FallbackComponent error={this.state.caught.error} /> : children;
  }
}

type Props = Partial<ComponentProps<typeof ErrorCatcher>>;

/** Catches a crash, reports it, and shows an error page instead of a blank screen. */
export function ErrorBoundary(props: Props) {
  const logError = useLogError();
  const handleCrash: Props['onError'] = (error, info) => {
    attempt('Forgetting the content', removeContentfulCache);
    // It finds out first who the customer is: the stored answers tell.
    logError(error, info);
    // One of them may be what the app can't draw, and would end the next start as well.
    if (!props.FallbackComponent) clearOfflineStorage();
  };
  return <ErrorCatcher onError={handleCrash} FallbackComponent={ErrorFallback} {...props} />;
}
