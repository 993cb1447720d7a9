/*
 * Gives the email step its translated title and the line below it, and leaves layout and text
 * sizes to StepHeader.
 */
import { useIntl } from 'react-intl';

import { StepHeader } from './StepHeader';

export function JoinOrSignInEmailStepHeader() {
  const { formatMessage } = useIntl();
  return (
    <StepHeader title={formatMessage({ id: 'KAKk/p', defaultMessage: 'Your meal is getting closer' })}>
      {formatMessage({ id: 'u5cEfo', defaultMessage: 'Sign in or create an account' })}
    </StepHeader>
  );
}
