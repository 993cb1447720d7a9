/*
 * Tells the guest which address the code went to and how long it is valid. The sentence is split
 * into three messages so that the address alone can be bold, with TextSpace keeping the parts
 * apart.
 */
import { useIntl } from 'react-intl';

import { TextSpace } from '@/plinth/text';

import { StepHeader, StepText } from './StepHeader';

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
