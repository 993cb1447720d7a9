import { useUnstableGlobalHref } from 'expo-router';
import type { ComponentProps, ComponentType, ReactNode } from 'react';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { SignedOutView } from './AccountSignedOutMessage';

type SignedOutProps = ComponentProps<typeof SignedOutView>;

interface SignedInOnlyProps extends SignedOutProps {
  /** In place of the usual one, while it is open who holds the phone. */
  loadingView?: ReactNode;
  /** In place of the usual one, for guests. */
  signedOutView?: ComponentType<SignedOutProps>;
  children: ReactNode;
}

/** A page for customers. Guests are invited to sign in, and come back to it. */
export function SignedInOnly({ loadingView = <LoadingAnimation />, children, ...invitation }: SignedInOnlyProps) {
  const isLoggedIn = useIsLoggedIn();
  if (useIsLoggingIn()) return loadingView;
  return isLoggedIn ? children : <Invitation {...invitation} />;
}

function Invitation({ signedOutView: View = SignedOutView, ...props }: Omit<SignedInOnlyProps, 'children'>) {
  // With its parameters: a promo code may have come with the link.
  const thisPage = useUnstableGlobalHref();
  return <View redirectTo={thisPage} {...props} />;
}
