import { useHasLoggedOut } from '@/domain/session/useHasLoggedOut';
import { useTrackEventEffect } from '@/domain/telemetry/useTrackEventEffect';

import { SignedOutView, type SignedOutViewProps } from './SignedOutView';

/** The account's pages for a guest. Signing out has reported the view already. */
export function AccountSignedOutMessage(props: SignedOutViewProps) {
  useTrackEventEffect({ name: 'account.logged_out_view', skip: useHasLoggedOut() });
  return <SignedOutView {...props} />;
}
