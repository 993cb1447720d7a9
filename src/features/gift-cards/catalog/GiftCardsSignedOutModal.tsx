import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { getGuestGiftCardsUrl } from '@/common/settings/appLinks';
import { TextLink } from '@/plinth/links';
import { useModalBottomSpacingStyle } from '@/plinth/modals';
import { Modal } from '@/ui/modal/Modal';
import { useLastValue } from '@/ui/page/useLastValue';
import { SignedOutViewContent } from '@/ui/signed-out/AccountSignedOutMessage';

interface Props {
  /** The screen that the guest wanted to open. The dialog is open while this is defined. */
  redirectTo?: string;
  onClose: () => void;
}

/** Asks a guest to sign in, because the app needs an account for gift cards. The brand's website doesn't. */
export function GiftCardsSignedOutModal({ redirectTo, onClose }: Props) {
  const { formatMessage } = useIntl();
  const bottomSpacing = useModalBottomSpacingStyle();
  const lastTarget = useLastValue(redirectTo);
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
