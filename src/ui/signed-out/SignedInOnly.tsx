import { useUnstableGlobalHref } from 'expo-router';
import type { ComponentProps, ComponentType, ReactNode } from 'react';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { SignedOutView } from './AccountSignedOutMessage';

type SignedOutProps = ComponentProps<typeof SignedOutView>;

interface SignedInOnlyProps extends SignedOutProps {
  /** Replaces the default view for guests. */
  signedOutView?: ComponentType<SignedOutProps>;
  children: ReactNode;
}

/** A page for customers only. A guest is invited to sign in, and then returns to this page. */
export function SignedInOnly({ children, ...invitation }: SignedInOnlyProps) {
  const isLoggedIn = useIsLoggedIn();
  if (useIsLoggingIn()) return <LoadingAnimation />;
  return isLoggedIn ? children : <Invitation {...invitation} />;
}

function Invitation({ signedOutView: View = SignedOutView, ...props }: Omit<SignedInOnlyProps, 'children'>) {
  // The address includes its parameters, because the link may contain a promo code.
  const thisPage = useUnstableGlobalHref();
  return <View redirectTo={thisPage} {...props} />;
}
