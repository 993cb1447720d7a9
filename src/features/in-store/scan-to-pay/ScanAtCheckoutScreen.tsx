import { useFocusEffect, useIsFocused, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useAppState } from '@/device/useAppState';
import { useAutoAdjustBrightness } from '@/device/useAutoAdjustBrightness';
import { useReturn } from '@/device/useReturn';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useLoyaltyPremiumStatus } from '@/domain/loyalty/loyaltyProfile';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useScanToPayState } from '@/domain/scan-to-pay/useScanToPayState';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry, useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { Button } from '@/plinth/buttons';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { DisplayText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import {
  NOTIFICATION_EXTRA_ORDER_STATUS_KEY,
  OrderStatus,
  useOnBrazePushNotificationReceived,
} from '@/services/messaging/useOnBrazePushNotificationReceived';
import { Main } from '@/ui/page/PageWrapper';
import { SignedOutView } from '@/ui/signed-out/AccountSignedOutMessage';

import {
  ScanToPayContainer,
  ScanToPayFooter,
  ScanToPayTab,
  ScanToPayTabBar,
  ScanToPayTabsContainer,
  ScanToPayTabsHeader,
  useScanToPayTabs,
} from './ScanToPayFrame';
import {
  ScanToPayBottomCard,
  ScanToPayCreditBalance,
  ScanToPayEmptyState,
  ScanToPayPaymentMethod,
} from './ScanToPayPayment';
import { ScanToPayFooterPlaceholder, ScanToPayLoadingState, ScanToPayQrCode } from './ScanToPayQrCode';
import { ScanToPayFaqCta, ScanToPayFaqModal, ScanToPayPointsCta, ScanToPayPointsModal } from './ScanToPaySheets';
import { type ScanToPayPalette, textPalettes } from './scanToPayLook';
import { useScanToPayContent } from './useScanToPayContent';

/** Shows the codes for a restaurant's register: one to pay and earn points, and one only to earn them. */
export function ScanAtCheckoutScreen() {
  const isLoggedIn = useIsLoggedIn();
  const { isPremium } = useLoyaltyPremiumStatus();
  const palette = isPremium ? 'dark-kale' : 'cream';
  const { scanAndPayTab, scanOnlyTab, tabs, activeTabItemId, setActiveTabItemId } = useScanToPayTabs();
  const isOnScanAndPayTab = activeTabItemId === scanAndPayTab.id;
  const state = useScanToPayState();
  const content = useScanToPayContent();
  const isLoading = state.isFetchingData || content.isFetchingContent;
  const hasFailed = state.isScanToPayFailed && !isLoading;
  const actions = useActions(state, { isPremium, isOnScanAndPayTab });
  const canForgetToScan = useFeatureFlag('DEZO-4258-forgot-to-scan-enabled');

  useAutoAdjustBrightness({ isEnabled: useIsFocused(), brightness: 1 });
  useStartOnReturn(state.start, hasFailed);
  useScanToPayNotifications({ onOrderCompleted: state.refetchCredits });

  if (!isLoggedIn) {
    return (
      <ScanToPayTabsContainer palette={palette}>
        <ScanToPayTabsHeader palette={palette} onClose={actions.close} />
        <SignedOutView redirectTo="/scan-at-checkout" />
      </ScanToPayTabsContainer>
    );
  }

  const isReady = !isLoading && !hasFailed;
  const canPay = state.paymentMethods.length > 0 && state.paymentToken !== '';
  const { hexagonSize, qrCodeSize, faq } = content;
  const code = { palette, hexagonSize, qrCodeSize } as const;

  const credit = (
    <ScanToPayCreditBalance
      palette={palette}
      useCredit={state.useCredit}
      shouldAllowToggle={canPay}
      creditBalance={state.availableCredit}
      onToggleUseCredit={actions.switchUseCredit}
    />
  );
  const paying = canPay ? (
    <>
      <ScanToPayQrCode {...code} title={content.scanAndPayTitle} qrCode={state.paymentToken} />
      <ScanToPayBottomCard palette={palette}>
        <ScanToPayPaymentMethod
          palette={palette}
          paymentMethodId={state.paymentMethodId}
          paymentMethods={state.paymentMethods}
          onPaymentMethodSelection={actions.changePayment}
        />
        {credit}
      </ScanToPayBottomCard>
    </>
  ) : (
    <>
      <ScanToPayEmptyState
        palette={palette}
        imageUrl={content.emptyStateImageUrl}
        body={content.emptyStateDescription}
        cta={content.emptyStateCta}
        onAddCard={actions.addCard}
      />
      <ScanToPayBottomCard palette={palette}>{credit}</ScanToPayBottomCard>
    </>
  );
  const identifying = state.identifyToken !== '' && (
    <ScanToPayQrCode {...code} title={content.scanOnlyTitle} qrCode={state.identifyToken} />
  );
  const activeTab = isOnScanAndPayTab ? scanAndPayTab : scanOnlyTab;

  return (
    <>
      <ScanToPayTabsContainer palette={palette}>
        <ScanToPayTabsHeader palette={palette} onClose={actions.close} />
        <Main style={styles.filling}>
          <ScanToPayTabBar palette={palette} tabs={tabs} activeTabId={activeTabItemId} onChange={setActiveTabItemId} />
          <ScanToPayTab key={activeTab.id} isActive tabId={activeTab.id} panelId={activeTab.panelId}>
            <ScanToPayContainer>
              {hasFailed && <ScanToPayErrorState palette={palette} onRefresh={state.start} />}
              {isLoading && (
                <ScanToPayLoadingState
                  {...code}
                  title={isOnScanAndPayTab ? content.scanAndPayTitle : content.scanOnlyTitle}
                  isLoadingSize={content.isFetchingContent}
                  hasBottomCard={isOnScanAndPayTab}
                />
              )}
              {isReady && (isOnScanAndPayTab ? paying : identifying)}
            </ScanToPayContainer>
            {!hasFailed && (
              <ScanToPayFooter palette={palette}>
                {isLoading ? (
                  <ScanToPayFooterPlaceholder palette={palette} />
                ) : (
                  <>
                    {state.availablePoints !== undefined && (
                      <ScanToPayPointsCta
                        palette={palette}
                        points={state.availablePoints}
                        onPress={actions.openPoints}
                      />
                    )}
                    {faq.length > 0 && <ScanToPayFaqCta palette={palette} onPress={actions.openFaq} />}
                  </>
                )}
              </ScanToPayFooter>
            )}
          </ScanToPayTab>
        </Main>
      </ScanToPayTabsContainer>

      <ScanToPayPointsModal
        isVisible={state.isShowingLoyaltyInfo}
        pointsRewards={state.pointsRewards}
        disclaimer={content.benefitsDisclaimer}
        refetchRewards={state.start}
        onGoToDiRoruvud={actions.goToRewards}
        onRequestClose={state.cancelRequest}
      />
      <ScanToPayFaqModal
        isVisible={state.isShowingFaq}
        faq={faq}
        onForgotToScan={canForgetToScan ? actions.reportForgottenScan : undefined}
        onContactSupport={actions.contactSupport}
        onRequestClose={state.cancelRequest}
      />
    </>
  );
}

type State = ReturnType<typeof useScanToPayState>;

/** What each control does and reports. Open dialogs are closed when the customer returns to the screen. */
function useActions(
  state: State,
  { isPremium, isOnScanAndPayTab }: Record<'isPremium' | 'isOnScanAndPayTab', boolean>,
) {
  const router = useRouter();
  const navigateBack = useNavigateBack();
  const contactUs = useContactUs('scan_to_pay');
  const { track } = useTelemetry();
  const payload = { loyaltyTier: isPremium ? 'premium' : 'di roruvud' };
  useTrackEventEffect({ name: 'scan_to_pay.scan-and-pay.viewed', payload, skip: !isOnScanAndPayTab });
  useTrackEventEffect({ name: 'scan_to_pay.scan-only.viewed', payload, skip: isOnScanAndPayTab });

  const openCards = () => {
    state.cancelRequest();
    router.navigate('/payments');
  };
  return {
    close() {
      state.cancelRequest();
      navigateBack();
    },
    switchUseCredit(isOn: boolean) {
      track(isOn ? 'scan_to_pay.credit.enabled' : 'scan_to_pay.credit.disabled', payload);
      state.switchUseCredit();
    },
    changePayment() {
      track('scan_to_pay.change-payment.tapped', payload);
      openCards();
    },
    addCard() {
      track('scan_to_pay.add-card.tapped', payload);
      openCards();
    },
    openPoints() {
      track('scan_to_pay.points.tapped', payload);
      state.requestLoyaltyInfo();
    },
    openFaq() {
      track('scan_to_pay.faq.tapped', payload);
      state.requestFaq();
    },
    goToRewards() {
      track('scan_to_pay.go-to-rewards.tapped', payload);
      state.cancelRequest();
      router.dismissTo('/rewards');
    },
    reportForgottenScan() {
      track('forgot-to-scan.cta_tapped', { location: 'scan_to_pay' });
      state.cancelRequest();
      router.navigate('/forgot-to-scan');
    },
    contactSupport() {
      track('scan_to_pay.contact-us.tapped', payload);
      state.cancelRequest();
      contactUs();
    },
  };
}

/** Every visit begins with fresh codes: the customer may have changed their card, or been away for hours. */
function useStartOnReturn(start: () => void, hasFailed: boolean): void {
  const isLoggedIn = useIsLoggedIn();
  const canStart = useIsFocused() && isLoggedIn;
  useEffect(() => {
    if (canStart) start();
  }, [canStart, start]);
  // After a failure, the error view itself tries again when the app returns.
  useAppState({ onVisible: start, pause: !canStart || hasFailed });
}

/** Calls back when a register has charged the customer, since that changes their credit. */
function useScanToPayNotifications({ onOrderCompleted }: { onOrderCompleted: () => void }): void {
  useFocusEffect(
    useOnBrazePushNotificationReceived({
      onPushNotificationReceived({ extras }) {
        if (extras?.[NOTIFICATION_EXTRA_ORDER_STATUS_KEY] === OrderStatus.InStoreCompleted) onOrderCompleted();
      },
    }),
  );
}

interface ScanToPayErrorStateProps {
  palette: ScanToPayPalette;
  onRefresh: () => void;
}

function ScanToPayErrorState({ palette, onRefresh }: ScanToPayErrorStateProps) {
  const { formatMessage } = useIntl();
  useReturn(onRefresh);
  return (
    <View style={styles.error}>
      <Image source={IllusEmpty_2} alt="" contentFit="contain" style={styles.errorPicture} />
      <DisplayText role="heading" aria-level={1} size={4} style={[styles.centered, textPalettes[palette]]}>
        {formatMessage({ id: 'lUiHyB', defaultMessage: 'Something went wrong, try again in a few moments...' })}
      </DisplayText>
      <Button size="large" palette={palette === 'dark-kale' ? 'light' : 'spinachMuted'} onPress={onRefresh}>
        {formatMessage({ id: 'DYydd6', defaultMessage: 'Refresh' })}
      </Button>
    </View>
  );
}

const { spacing } = theme;

const styles = StyleSheet.create({
  filling: { flex: 1 },
  error: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing[8], padding: spacing[8] },
  errorPicture: { width: 150, height: 150 },
  centered: { textAlign: 'center' },
});
