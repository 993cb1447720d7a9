import type { ComponentProps } from 'react';

import { attempt } from '@/device/attempt';
import { removeContentfulCache } from '@/services/content/removeContentfulCache';

import { ErrorCatcher } from './ErrorCatcher';
import { ErrorFallback } from './ErrorFallback';
import { useLogError } from './useLogError';

type Props = Partial<ComponentProps<typeof ErrorCatcher>>;

/** Shows that the app can't go on, instead of a blank screen, and reports why. */
export function ErrorBoundary(props: Props) {
  const logError = useLogError();
  const handleCrash: Props['onError'] = (error, info) => {
    attempt('Forgetting the content', removeContentfulCache);
    logError(error, info);
  };
  return <ErrorCatcher onError={handleCrash} FallbackComponent={ErrorFallback} {...props} />;
}
