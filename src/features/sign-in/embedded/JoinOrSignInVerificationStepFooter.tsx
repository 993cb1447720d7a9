/*
 * Shows two lines of help: one asks for a new code, the other opens a mail to support. Loading
 * disables only the resend link, so support stays within reach.
 */
import type { PropsWithChildren } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getSupportEmail } from '@/common/settings/getSupportEmail';
import { TextLink } from '@/plinth/links';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';

import { JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER } from './textSizeLimits';

/**
 * The plain text and the links share these, so that both halves of a row have the same size and
 * stop growing at the same limit, 1.3 times.
 */
const textProps = {
  sizeMatch: ['14'],
  maxFontSizeMultiplier: JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER,
} as const;

/**
 * The row wraps, so a long translation or an enlarged text moves the link to the next line instead
 * of pushing it out of view.
 */
function Row({ text, children }: PropsWithChildren<{ text: string }>) {
  return (
    <View style={styles.row}>
      <BodyText {...textProps}>{text}</BodyText>
      {children}
    </View>
  );
}

type Props = { isLoading: boolean; resendCode: () => void };

/** Helps whoever waits for the code. */
export function JoinOrSignInVerificationStepFooter({ isLoading, resendCode }: Props) {
  const { formatMessage } = useIntl();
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

const styles = StyleSheet.create({
  footer: { gap: theme.spacing[2] },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.spacing[1] },
});
