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
  /** Where a guest comes back to once signed in; home without one. */
  redirectTo?: string;
  children: ReactNode;
}

/** Group orders are for customers, and only where they are switched on. */
export function GroupOrderGate({ redirectTo, children }: GroupOrderGateProps) {
  const isEnabled = useFeatureFlag('DEZO-5355-order-group-ordering-enabled');
  if (!isEnabled) return <NotFoundView withoutFooter />;
  return (
    <SignedInOnly redirectTo={redirectTo} signedOutView={SignedOutDialog}>
      {children}
    </SignedInOnly>
  );
}

function SignedOutDialog({ redirectTo }: Pick<GroupOrderGateProps, 'redirectTo'>) {
  return <GroupOrderSignedOutModal redirectTo={redirectTo} onClose={useNavigateBack()} />;
}

interface GroupOrderSignedOutModalProps extends Pick<GroupOrderGateProps, 'redirectTo'> {
  onClose: () => void;
}

export function GroupOrderSignedOutModal({ redirectTo, onClose }: GroupOrderSignedOutModalProps) {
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
