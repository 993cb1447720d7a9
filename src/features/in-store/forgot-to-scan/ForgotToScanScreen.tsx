import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useTelemetry, useTrackEffect, useTrackEventEffect } from '@/domain/telemetry/telemetry';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { SignedOutView } from '@/ui/signed-out/AccountSignedOutMessage';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { ForgotToScanForm } from './ForgotToScanForm';
import {
  ForgotToScanError,
  ForgotToScanFormContainer,
  ForgotToScanHeader,
  ForgotToScanLanding,
  ForgotToScanSuccess,
} from './ForgotToScanViews';
import { type ClaimFormValues, useForgotToScanMachine } from './forgotToScanMachine';
import { useForgotToScanContent } from './useForgotToScanContent';

/** For guests who paid in a restaurant without showing the app's code. They can get the points with the receipt. */
export function ForgotToScanScreen() {
  const isEnabled = useFeatureFlag('DEZO-4258-forgot-to-scan-enabled');
  useTrackEffect('forgot-to-scan.viewed');
  if (!isEnabled) return <NotFoundView />;
  return (
    <SignedInOnly redirectTo="/forgot-to-scan" signedOutView={ForgotToScanInvitation}>
      <ForgotToScanContent />
    </SignedInOnly>
  );
}

function ForgotToScanInvitation({ redirectTo }: { redirectTo?: string }) {
  const { isXS } = useResponsive().currentBreakpoint;
  const close = useNavigateBack();
  return (
    <View style={styles.page}>
      {isXS && <ForgotToScanHeader isBusy={false} onClose={close} />}
      <SignedOutView redirectTo={redirectTo} />
    </View>
  );
}

function ForgotToScanContent() {
  const { isXS } = useResponsive().currentBreakpoint;
  const router = useRouter();
  const close = useNavigateBack();
  const contactSupport = useContactUs('forgot-to-scan');
  const { track } = useTelemetry();
  const machine = useForgotToScanMachine();
  const content = useForgotToScanContent(machine);
  const { isShowingLandingPage, isShowingForm, isSubmittingForm, hasPointsBeenIssued, hasError } = machine;
  const { faqLink, errorMessage } = content;

  useTrackEventEffect({ name: 'forgot-to-scan.success.viewed', skip: !hasPointsBeenIssued });
  useTrackEventEffect({ name: 'forgot-to-scan.error.viewed', payload: { error: errorMessage }, skip: !hasError });

  const isFocused = useIsFocused();
  const forgetTyped = useEffectEvent(machine.forgetTyped);
  useEffect(() => {
    if (!isFocused) forgetTyped();
  }, [isFocused]);

  const openFaq = () => track('forgot-to-scan.faq.tapped');
  const getStarted = () => {
    track('forgot-to-scan.get-started.tapped');
    machine.showForm();
  };
  const submit = (values: ClaimFormValues) => {
    if (isXS) track('forgot-to-scan.submit.tapped');
    machine.requestSubmission(values);
  };

  if (content.isFetchingContent) return <LoadingAnimation />;
  return (
    <View style={styles.page}>
      {isXS && (
        <ForgotToScanHeader
          goBack={isShowingForm ? machine.goBack : undefined}
          isBusy={isSubmittingForm}
          onClose={close}
        />
      )}
      <ForgotToScanFormContainer image={content.formImage} imageA11y={content.formImageA11y}>
        {(isShowingLandingPage || (isShowingForm && !isXS)) && (
          <ForgotToScanLanding
            title={content.landingPageTitle}
            subtitle={content.landingPageSubtitle}
            faqLink={faqLink}
            onGetStartedPressed={getStarted}
            onFaqPressed={openFaq}
          />
        )}
        {(isShowingForm || (isShowingLandingPage && !isXS)) && (
          <ForgotToScanForm
            title={content.formTitle}
            faqLink={faqLink}
            typed={machine.typed}
            isSubmittingForm={isSubmittingForm}
            // A phone shows only one of the two. After it was turned, that is the form with what was typed.
            onEdited={machine.showForm}
            onSubmitForm={submit}
            onFaqPressed={openFaq}
          />
        )}
        {hasPointsBeenIssued && (
          <ForgotToScanSuccess
            onViewPointsHistory={() => router.dismissTo('/rewards')}
            onBack={() => router.dismissTo('/')}
          />
        )}
        {hasError && (
          <ForgotToScanError
            error={errorMessage}
            isUnanswered={machine.isUnanswered}
            onSupport={contactSupport}
            onClose={close}
            onBack={machine.isTimeRestrictionError ? undefined : machine.goBack}
          />
        )}
      </ForgotToScanFormContainer>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND } });
