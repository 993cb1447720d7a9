import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getGuestGiftCardsUrl } from '@/common/settings/appLinks';
import { TextLink } from '@/plinth/links';
import { useModalBottomSpacingStyle } from '@/plinth/modals';
import { Modal } from '@/ui/modal/Modal';
import { SignedOutViewContent } from '@/ui/signed-out/AccountSignedOutMessage';

interface Props {
  /** Where a guest wanted to go; the dialog is open while there is such a place. */
  redirectTo?: string;
  onClose: () => void;
}

/** Gift cards are bought and redeemed with an account here; the brand's website does without. */
export function GiftCardsSignedOutModal({ redirectTo, onClose }: Props) {
  const { formatMessage } = useIntl();
  const bottomSpacing = useModalBottomSpacingStyle();
  // Its content stays while it fades away.
  const [lastTarget, setLastTarget] = useState(redirectTo);
  if (redirectTo && redirectTo !== lastTarget) setLastTarget(redirectTo);
  return (
    <Modal
      visible={redirectTo !== undefined}
      size="small"
      fitHeight
      accessibilityLabel={formatMessage({ id: 'vg/awB', defaultMessage: '"Sign-in or continue as guest" modal' })}
      onRequestClose={onClose}
    >
      <Modal.Header onClose={onClose} />
      <View style={[styles.content, bottomSpacing]}>
        <SignedOutViewContent
          title={formatMessage({ id: 'qaOgXg', defaultMessage: 'Sign in to continue gifting' })}
          redirectTo={lastTarget}
          onJoinOrSignInaBtnPress={onClose}
        />
        <TextLink href={getGuestGiftCardsUrl()} sizeMatch={['14']} style={styles.guest} onPress={onClose}>
          {formatMessage({ id: 'R5RjDL', defaultMessage: 'Continue as guest' })}
        </TextLink>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center' }, guest: { textAlign: 'center' } });
