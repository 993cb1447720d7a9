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
    // One service that is slow or can't be reached must not keep it from the other.
    const tracked = track('app.error-boundary.crash', { error: message, stack, info });
    // Not knowing who it happened to is no reason to keep it quiet.
    const userId = await getUserId().catch(noop);
    await datadog.logError('App crash', { name, message, stack, info, userId, platform: Platform.OS });
    await tracked;
  };
}
