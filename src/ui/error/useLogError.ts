import type { ErrorInfo } from 'react';
import { Platform } from 'react-native';

import { noop } from '@/common/functions/functions';
import { useMixpanel } from '@/services/analytics/mixpanel';
import { datadog } from '@/services/monitoring/datadog';

import { getUserId } from './getUserId';

/** Gives a function that reports a crash. It needs no provider. */
export function useLogError() {
  const { track } = useMixpanel();

  return async (thrown: unknown, info: ErrorInfo): Promise<void> => {
    const { name, message, stack } = thrown instanceof Error ? thrown : new Error(String(thrown));
    // This isn't awaited yet: a slow or unreachable service must not delay the report to the other one.
    const tracked = track('app.error-boundary.crash', { error: message, stack, info });
    // The crash is reported even when the customer isn't known.
    const userId = await getUserId().catch(noop);
    await datadog.logError('App crash', { name, message, stack, info, userId, platform: Platform.OS });
    await tracked;
  };
}
