import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useBraze } from '@/services/messaging/BrazeProvider';
import { type InAppMessage, onInAppMessageShow } from '@/services/messaging/inAppMessages';

import { useLoyaltyPremiumStatus } from './loyaltyProfile';
import { LOYALTY_ONBOARDING_MODAL } from './useLoyaltyContent';

const { MODAL_ID, MODAL_ID_KEY, CUSTOM_EVENTS } = LOYALTY_ONBOARDING_MODAL;

/** Whether a message is the one that welcomes new members. */
export function checkIfOnboardingModal(message?: InAppMessage): boolean {
  return message?.extras?.[MODAL_ID_KEY] === MODAL_ID;
}

/** Calls back each time the welcome message opens over the calling screen. */
export function useOnOnboardingModalShow({ onModalShow }: { onModalShow: () => void }): void {
  const isFocused = useIsFocused();
  const handleMessage = useEffectEvent((message: InAppMessage) => {
    if (checkIfOnboardingModal(message)) onModalShow();
  });

  useEffect(() => (isFocused ? onInAppMessageShow((message) => handleMessage(message)) : undefined), [isFocused]);
}

export function useTrackLoyaltyOnboardingModal(): void {
  const { track } = useTelemetry();
  const { isPremium } = useLoyaltyPremiumStatus();
  useOnOnboardingModalShow({ onModalShow: () => track('diroruvud.onboarding_view', { isVIVI: isPremium }) });
}

/** Tells the messaging service what kind of member the customer is. It decides who gets the message. */
export function useLogLoyaltyOnboardingModalEvents(): void {
  const isFocused = useIsFocused();
  const { logCustomEvent } = useBraze();
  const { hasResolvedPremiumStatus, isPremium } = useLoyaltyPremiumStatus();
  const isNews = isFocused && hasResolvedPremiumStatus;
  const log = useEffectEvent(() => {
    logCustomEvent(isPremium ? CUSTOM_EVENTS.SHOW_VIVI_MODAL : CUSTOM_EVENTS.SHOW_MODAL);
  });

  useEffect(() => {
    if (isNews) log();
  }, [isNews]);
}
