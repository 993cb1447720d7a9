import { useEffect, useEffectEvent } from 'react';

import { noop } from '@/common/functions/functions';
import { logger } from '@/common/logger/logger';
import { checkIfInDevelopmentClient } from '@/common/settings/environment';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { appsFlyerClient, appsFlyerConfig, disabledAppsFlyerClient } from '@/services/attribution/appsFlyer';

import { useTelemetry } from './telemetry';

/** Starts the service that attributes installations to ads. It gets the customer's id only if they allow tracking. */
export function useAppsFlyerInitialization(trackingConsent?: string, trackingUuid?: string | null): void {
  const { initializeAppsFlyer, setCustomerUserId } = useAppsFlyer();
  // A failure is already logged, and no other part of the app needs this service.
  const start = useEffectEvent(() => initializeAppsFlyer().catch(noop));
  const tellCustomer = useEffectEvent((id: string) => setCustomerUserId(id));

  useEffect(() => {
    start();
  }, []);

  useEffect(() => {
    if (trackingConsent === 'granted' && trackingUuid) tellCustomer(trackingUuid);
  }, [trackingConsent, trackingUuid]);
}

type OnAnswer = (answer: unknown) => void;

interface AppsFlyerPurchase {
  orderId: string;
  bagCount: number;
  /** The value in dollars. */
  orderValue: number;
  /** Joined by commas. */
  productIds: string;
  orderType: string;
}

export const appsFlyerLogger = logger.extend('AppsFlyer');

export function useAppsFlyer() {
  const { track } = useTelemetry();
  const isEnabled = useFeatureFlag('permanent-appsflyer-enabled') && !checkIfInDevelopmentClient();
  const client = isEnabled ? appsFlyerClient : disabledAppsFlyerClient;

  async function initializeAppsFlyer(): Promise<void> {
    try {
      appsFlyerLogger.info('Initialization success: ', await client.start(appsFlyerConfig));
    } catch (error) {
      appsFlyerLogger.info('Initialization failed: ', error);
      throw error;
    }
    client.onInstallConversionData((data) => track('appsflyer.conversion', data));
  }

  async function setCustomerUserId(id: string, onDone?: OnAnswer): Promise<void> {
    const call = `setCustomerUserId(${id})`;
    appsFlyerLogger.info(call);
    try {
      const answer = await client.setCustomerUserId(id);
      appsFlyerLogger.info(`${call} completed: `, answer);
      onDone?.(answer);
    } catch (error) {
      appsFlyerLogger.error(`${call} failed: `, error);
    }
  }

  async function logEvent(name: string, values: object, onSuccess?: OnAnswer, onError?: OnAnswer): Promise<void> {
    appsFlyerLogger.info('Logging event: ', name);
    try {
      const answer = await client.logEvent(name, values);
      appsFlyerLogger.info(`logEvent(${name}) succeeded: `, answer);
      onSuccess?.(answer);
    } catch (error) {
      appsFlyerLogger.error(`logEvent(${name}) failed: `, error);
      onError?.(error);
    }
  }

  function logPurchaseEvent(purchase: AppsFlyerPurchase): Promise<void> {
    appsFlyerLogger.info('Logging af_purchase event', purchase);
    return logEvent('af_purchase', {
      af_order_id: purchase.orderId,
      af_quantity: purchase.bagCount,
      af_revenue: purchase.orderValue,
      af_content_id: purchase.productIds,
      af_content_type: purchase.orderType,
      af_currency: 'USD',
    });
  }

  return { initializeAppsFlyer, setCustomerUserId, logEvent, logPurchaseEvent };
}
