import { logger } from '@/common/logger/logger';
import { loadStoreReview } from '@/device/loadStoreReview';
import type { Telemetry } from '@/domain/telemetry/TelemetryContext';

const SCOPE = 'IN_APP_REVIEW';
export const reviewLogger = logger.extend(SCOPE);
logger.enable(SCOPE);

/** Asks the platform to ask for a review, which it may decline to do. It never fails. */
export async function requestInAppReview(track: Telemetry['track']): Promise<void> {
  try {
    const storeReview = await loadStoreReview();
    if (!storeReview) {
      reviewLogger.warn('Not Loaded');
      return track('in_app_review', { missingNativeModule: true });
    }
    if (!(await storeReview.isAvailableAsync())) {
      reviewLogger.warn('Not Available');
      return track('in_app_review', { missingOsSupport: true });
    }
    reviewLogger.info('Requesting In App Review');
    track('in_app_review', { requestedInAppReview: true });
    await storeReview.requestReview();
    reviewLogger.info('Launched');
  } catch (error) {
    reviewLogger.error('Failed to launch', error);
  }
}
