/*
 * Puts two checks before a group order screen: the feature flag, then the sign-in. With the flag
 * off, even a signed-in customer gets the not-found page. Signed-out guests get a dialog with the
 * sign-in content, and `redirectTo` is handed down to it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { ModalFloatingCloseBtn } from '@/plinth/modals';
import { theme } from '@/plinth/theme';
import { NotFoundView } from '@/ui/not-found/NotFoundView';
import { SignedOutViewContent } from '@/ui/signed-out/AccountSignedOutMessage';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import {
  GroupOrderModal,
  GroupOrderModalContent,
  GroupOrderModalContentBlock,
  GroupOrderModalScrollView,
} from './GroupOrderModal';

interface GroupOrderGateProps {
  /** The screen that opens after a guest has signed in; the home screen by default. */
  redirectTo?: string;
  children: ReactNode;
}

/** Shows its content only to signed-in customers, and only where group orders are enabled. */
export function GroupOrderGate({ redirectTo, children }: GroupOrderGateProps) {
  const isEnabled = useFeatureFlag('DEZO-5355-order-group-ordering-enabled');
  if (!isEnabled) return <NotFoundView withoutFooter />;
  // The signed-out view is passed as a component and not as an element, so its navigation hook
  // runs only if it is rendered.
  return (
    <SignedInOnly redirectTo={redirectTo} signedOutView={SignedOutDialog}>
      {children}
    </SignedInOnly>
  );
}

/**
 * Supplies the close action that the modal below leaves to its caller: here, closing navigates
 * back.
 */
function SignedOutDialog({ redirectTo }: Pick<GroupOrderGateProps, 'redirectTo'>) {
  return <GroupOrderSignedOutModal redirectTo={redirectTo} onClose={useNavigateBack()} />;
}

interface GroupOrderSignedOutModalProps extends Pick<GroupOrderGateProps, 'redirectTo'> {
  onClose: () => void;
}

export function GroupOrderSignedOutModal({ redirectTo, onClose }: GroupOrderSignedOutModalProps) {
  // The close button stands outside the scroll view, so it stays in place while the content
  // scrolls.
  return (
    <GroupOrderModal onClose={onClose}>
      <ModalFloatingCloseBtn onPress={onClose} />
      <GroupOrderModalContent>
        <GroupOrderModalScrollView contentContainerStyle={styles.page}>
          <GroupOrderModalContentBlock style={styles.block}>
            <SignedOutViewContent redirectTo={redirectTo} />
          </GroupOrderModalContentBlock>
        </GroupOrderModalScrollView>
      </GroupOrderModalContent>
    </GroupOrderModal>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: theme.spacing[4] },
  block: { flexGrow: 1, justifyContent: 'center' },
});
