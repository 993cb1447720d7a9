import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';

import { Container } from '@/plinth/container';
import type { HostedFrameHandle, HostedFrameProps } from '@/plinth/frames';
import { theme, useResponsive } from '@/plinth/theme';
import { AppFooter } from '@/ui/page/AppFooter';

import type { getViewFlags } from './getViewFlags';
import { JoinOrSignInEmailStepHeader } from './JoinOrSignInEmailStepHeader';
import { JoinOrSignInFrame } from './JoinOrSignInFrame';
import { JoinOrSignInVerificationStepFooter } from './JoinOrSignInVerificationStepFooter';
import { JoinOrSignInVerificationStepHeader } from './JoinOrSignInVerificationStepHeader';

type Props = Pick<HostedFrameProps, 'frameHeight' | 'onMessage'> & {
  states: ReturnType<typeof getViewFlags>;
  email?: string;
};

/** The identity provider's page with what the app says about its step. */
export function JoinOrSignInFrameView({ states, email, frameHeight, onMessage }: Props) {
  const { currentBreakpoint, minWidth } = useResponsive();
  const { formatMessage } = useIntl();
  const frame = useRef<HostedFrameHandle>(null);
  const { isEmailAddressView, isVerificationCodeView } = states;
  const isLoading = states.isLoadingEmailAddress || states.isLoadingVerificationCode;
  return (
    <KeyboardAvoidingView behavior="height" keyboardVerticalOffset={80} style={styles.area}>
      <ScrollView bounces={false} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        <Container
          role="main"
          // The page inside has a main part too, and a screen reader tells them apart by their names.
          aria-label={formatMessage({ id: 'u5cEfo', defaultMessage: 'Sign in or create an account' })}
          size="medium"
          style={[styles.column, !currentBreakpoint.isXS && styles.wideColumn]}
        >
          {isEmailAddressView && <JoinOrSignInEmailStepHeader />}
          {isVerificationCodeView && email && <JoinOrSignInVerificationStepHeader email={email} />}
          <JoinOrSignInFrame ref={frame} isLoading={isLoading} frameHeight={frameHeight} onMessage={onMessage} />
          {isVerificationCodeView && (
            <JoinOrSignInVerificationStepFooter
              isLoading={isLoading}
              resendCode={() => frame.current?.postMessage(JSON.stringify({ type: 'SEND_NEW_VERIFICATION_CODE' }))}
            />
          )}
        </Container>
        {minWidth.isSM && <AppFooter />}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 200 },
  column: { gap: theme.spacing[6], paddingVertical: theme.spacing[6] },
  wideColumn: { minHeight: 700, paddingVertical: theme.spacing[20] },
});
