/*
 * Lays out the embedded sign-in: a header for the current step, the identity provider's page, and
 * help below it while a code is awaited. The state flags choose the texts and the placeholder,
 * while messages from the page go up to the caller unchanged. In the other direction, the resend
 * link posts a request into the page through the frame's ref. The page tells its height by
 * message, and until then it is kept loaded but unseen.
 */
import { type PropsWithChildren, type ReactNode, type Ref, useRef } from 'react';
import { useIntl } from 'react-intl';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';

import { getSupportEmail } from '@/common/settings/appLinks';
import { Container } from '@/plinth/container';
import { HostedFrame, type HostedFrameHandle, type HostedFrameProps } from '@/plinth/frames';
import { TextLink } from '@/plinth/links';
import { LoadingPlaceholder } from '@/plinth/loading';
import { BodyText, type BodyTextProps, TextSpace, TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { config } from '@/services/identity/config';
import { getAzureAuthEmbeddedFrameUrl } from '@/services/identity/frameUrls';
import { AppFooter } from '@/ui/page/PageWrapper';

import type { getViewFlags } from './joinOrSignInStateMachine';

/** How far the device's text size may enlarge the texts around the sign-in page, which has to stay in sight. */
export const JOIN_OR_SIGN_IN_SCREEN_TITLE_MAX_FONT_SIZE_MULTIPLIER = 1.1;

/**
 * Body texts may grow more than titles: a size of 14 reaches at most 18.2, while a title of 32
 * stops at 35.2.
 */
export const JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER = 1.3;

/**
 * The flags take their type from the function that computes them, so a renamed flag shows up here
 * as a type error.
 */
type Props = Pick<HostedFrameProps, 'frameHeight' | 'onMessage'> & {
  states: ReturnType<typeof getViewFlags>;
  email?: string;
};

/** The identity provider's page, with the app's texts about the current step. */
export function JoinOrSignInFrameView({ states, email, frameHeight, onMessage }: Props) {
  const { currentBreakpoint, minWidth } = useResponsive();
  const { formatMessage } = useIntl();
  // Filled by the frame once it is mounted. The resend link reads it at the time of the press, and
  // does nothing while it is null.
  const frame = useRef<HostedFrameHandle>(null);
  const { isEmailAddressView, isVerificationCodeView } = states;
  // Either step's loading covers the page and disables the resend link, so no new code is
  // requested in the meantime.
  const isLoading = states.isLoadingEmailAddress || states.isLoadingVerificationCode;
  // The frame is drawn in every step and at the same place among its siblings. React therefore
  // keeps it mounted while the header and footer come and go; remounting it would load the page
  // again and lose the guest's progress.
  return (
    <KeyboardAvoidingView behavior="height" keyboardVerticalOffset={80} style={styles.area}>
      <ScrollView bounces={false} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        <Container
          role="main"
          // The page inside has a main region, too. With names, a screen reader can tell them apart.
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

/**
 * Shown for the email step alone; in a state that is neither the email nor the code step, the page
 * stands without a header.
 */
export function JoinOrSignInEmailStepHeader() {
  const { formatMessage } = useIntl();
  return (
    <StepHeader title={formatMessage({ id: 'KAKk/p', defaultMessage: 'Your meal is getting closer' })}>
      {formatMessage({ id: 'u5cEfo', defaultMessage: 'Sign in or create an account' })}
    </StepHeader>
  );
}

/**
 * The caller leaves this header out when the email is unknown, as the sentence makes no sense
 * without it. The address is a message of its own so that it can be bold, and the full stop
 * belongs to it.
 */
export function JoinOrSignInVerificationStepHeader({ email }: { email: string }) {
  const { formatMessage } = useIntl();
  return (
    <StepHeader title={formatMessage({ id: '6X7ITu', defaultMessage: 'Please verify your email address' })}>
      {formatMessage({ id: 'KMv6UA', defaultMessage: 'We’ve sent an one-time passcode to' })}
      <TextSpace />
      <StepText bold>{formatMessage({ id: '6qa7OL', defaultMessage: '{email}.' }, { email })}</StepText>
      <TextSpace />
      {formatMessage({ id: 'ekLC3C', defaultMessage: 'Enter the code below in the next 20 minutes.' })}
    </StepHeader>
  );
}

/** The text below the title, or a part of it. */
function StepText(props: BodyTextProps) {
  // The given props come last, so a caller can add boldness or replace the size and the limit set
  // here.
  return (
    <BodyText
      sizeMatch={['14', '16']}
      maxFontSizeMultiplier={JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER}
      {...props}
    />
  );
}

/** What the current step asks for. A screen reader says it after a change, as the page below changes by itself. */
function StepHeader({ title, children }: { title: string; children: ReactNode }) {
  // The live region wraps title and text together, and "polite" lets the screen reader finish what
  // it is saying first.
  return (
    <View aria-live="polite" style={styles.header}>
      <TitleText
        role="heading"
        aria-level={1}
        sizeMatch={['32', '48']}
        maxFontSizeMultiplier={JOIN_OR_SIGN_IN_SCREEN_TITLE_MAX_FONT_SIZE_MULTIPLIER}
      >
        {title}
      </TitleText>
      <StepText>{children}</StepText>
    </View>
  );
}

/**
 * Kept outside the component so that the frame gets the same object on each render.
 */
const source = { uri: getAzureAuthEmbeddedFrameUrl() };

/**
 * Names the tenant's host as the one entry of the frame's list.
 */
const allowedHosts = [config.tenantHost];

type JoinOrSignInFrameProps = Pick<HostedFrameProps, 'frameHeight' | 'onMessage'> & {
  ref: Ref<HostedFrameHandle>;
  isLoading: boolean;
};

/** The identity provider's page. It is there unseen until it tells its height. */
function JoinOrSignInFrame({ isLoading, frameHeight, ...props }: JoinOrSignInFrameProps) {
  const { formatMessage } = useIntl();
  // The height starts at 0 and returns to 0 when the page sends something that isn't a number. The
  // frame then shrinks to one transparent pixel; with 240 no extra style is added.
  const unseen = frameHeight === 0 && styles.unseen;
  // The box keeps a minimum height of 180, so there is room for the placeholder even while the
  // page is one pixel high. The passed props are spread first, so they can't replace the fixed
  // settings that follow them.
  return (
    <View style={styles.box}>
      {isLoading && <JoinOrSignInLoadingPlaceholder />}
      <HostedFrame
        {...props}
        frameId="azure-auth-frame"
        title={formatMessage({ id: 'u5cEfo', defaultMessage: 'Sign in or create an account' })}
        source={source}
        allowedHosts={allowedHosts}
        frameHeight={frameHeight}
        scrolling="no"
        scalesPageToFit={false}
        setBuiltInZoomControls={false}
        style={unseen}
        containerStyle={unseen}
      />
    </View>
  );
}

/** Covers the sign-in page while its next step is on its way. */
export function JoinOrSignInLoadingPlaceholder() {
  // The cover lies over the page instead of replacing it, since the page has to stay mounted to
  // load its next step. Its opaque background hides what is below, and two rows of 80 take 160 of
  // the box's 180 or more.
  return (
    <View style={styles.cover}>
      <LoadingPlaceholder rows={2} rowHeight={80} palette="cream" />
    </View>
  );
}

/**
 * Shared by plain texts and links, so both parts of a row have the same size and limit. The const
 * assertion keeps '14' a literal type instead of widening it to string.
 */
const textProps = {
  sizeMatch: ['14'],
  maxFontSizeMultiplier: JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER,
} as const;

/**
 * Puts a question and its link side by side; when they don't fit, as with enlarged text, the link
 * wraps to the next line.
 */
function Row({ text, children }: PropsWithChildren<{ text: string }>) {
  return (
    <View style={styles.row}>
      <BodyText {...textProps}>{text}</BodyText>
      {children}
    </View>
  );
}

type JoinOrSignInVerificationStepFooterProps = { isLoading: boolean; resendCode: () => void };

/** Helps a guest who waits for the code. */
export function JoinOrSignInVerificationStepFooter({ isLoading, resendCode }: JoinOrSignInVerificationStepFooterProps) {
  const { formatMessage } = useIntl();
  // Read once per render, so the visible address and the mailto link can't differ.
  const supportEmail = getSupportEmail();
  return (
    <View style={styles.footer}>
      <Row text={formatMessage({ id: 'vJPRs3', defaultMessage: 'Don’t see an email?' })}>
        <TextLink {...textProps} disabled={isLoading} onPress={resendCode}>
          {formatMessage({ id: 'lSYqYf', defaultMessage: 'Resend' })}
        </TextLink>
      </Row>
      <Row text={formatMessage({ id: 'Ko28a2', defaultMessage: 'Having trouble? Contact us at' })}>
        <TextLink {...textProps} href={`mailto:${supportEmail}`}>
          {supportEmail}
        </TextLink>
      </Row>
    </View>
  );
}

/**
 * The cover is positioned absolutely within the frame's box, and its z-index puts it above the
 * page although it comes earlier in the box. The wide column's larger minimum height and padding
 * apply to all but the smallest breakpoint.
 */
const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 200 },
  column: { gap: theme.spacing[6], paddingVertical: theme.spacing[6] },
  wideColumn: { minHeight: 700, paddingVertical: theme.spacing[20] },
  header: { gap: theme.spacing[4] },
  box: { minHeight: 180 },
  // On some devices, a page without height doesn't load.
  unseen: { height: 1, opacity: 0 },
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: theme.zIndex.popover,
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  footer: { gap: theme.spacing[2] },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.spacing[1] },
});
