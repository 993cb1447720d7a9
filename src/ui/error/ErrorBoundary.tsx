import type { ComponentProps } from 'react';

import { ErrorCatcher } from './ErrorCatcher';
import { ErrorFallback } from './ErrorFallback';
import { useLogError } from './useLogError';

type Props = Partial<ComponentProps<typeof ErrorCatcher>>;

/** Shows that the app can't go on, instead of a blank screen, and reports why. */
export function ErrorBoundary(props: Props) {
  return <ErrorCatcher onError={useLogError()} FallbackComponent={ErrorFallback} {...props} />;
}
