import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useCheckIfMounted } from '@/device/useCheckIfStillHere';
import { useCustomer } from '@/domain/customer/customer';
import { SIGN_OUT_FAILURE_ID } from '@/domain/customer/useSignOut';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useAzureAuthSignOut } from '@/domain/identity/useAzureAuthSignOut';
import { useEndSession } from '@/domain/identity/useEndSession';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { HostedFrame, type HostedFrameMessageEvent } from '@/plinth/frames';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { config } from '@/services/identity/config';
import { getAzureAuthEmbeddedFrameLogoutUrl } from '@/services/identity/frameUrls';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Modal } from '@/ui/modal/Modal';

import { AccountMenuPrimaryItem } from './AccountPrimaryMenu';

export type AccountMenuSignOutItemProps = Pick<ReturnType<typeof useSignOutEverywhere>, 'isSigningOut' | 'signOut'>;

export function AccountMenuSignOutItem({ isSigningOut, signOut }: AccountMenuSignOutItemProps) {
  const { formatMessage } = useIntl();
  return (
    <AccountMenuPrimaryItem
      testID="account.sidebar-tab.sign-out"
      label={formatMessage({ id: 'account.menu.sign-out', defaultMessage: 'Sign out' })}
      iconName="IconLogout"
      disabled={isSigningOut}
      onPress={signOut}
    />
  );
}

function useSignOutOfApp(): () => Promise<void> {
  const { signOut } = useCustomer();
  const endSession = useEndSession();
  return async () => {
    if (await signOut()) await endSession();
  };
}

/**
 * Signs the customer out of the app and at the identity provider: on the provider's own pages, or in a hidden frame of
 * the dialog. If the customer has left the page by then, there is no dialog, and they are signed out of the app only.
 *
 * A page calls this and draws the dialog, not its menu: that one may go when the phone is turned.
 */
export function useSignOutEverywhere() {
  const { isSigningOut } = useCustomer();
  const isHybridFlow = useFeatureFlag('dezo-2041-auth-hybrid-flow');
  const signOutInBrowser = useAzureAuthSignOut();
  const signOutOfApp = useSignOutOfApp();
  const [isVisible, setIsVisible] = useState(false);
  const checkIfOnPage = useCheckIfMounted();
  const signOutInFrame = () => (checkIfOnPage() ? setIsVisible(true) : signOutOfApp());

  return {
    isSigningOut: isSigningOut || isVisible,
    signOut: isHybridFlow ? signOutInBrowser : signOutInFrame,
    signOutDialog: !isHybridFlow && (
      <AccountMenuSignOutItemEmbeddedModal isVisible={isVisible} closeModal={() => setIsVisible(false)} />
    ),
  };
}

type EmbeddedModalProps = { isVisible: boolean; closeModal: () => void };

function AccountMenuSignOutItemEmbeddedModal({ isVisible, closeModal }: EmbeddedModalProps) {
  const { formatMessage } = useIntl();
  return (
    <Modal
      visible={isVisible}
      accessibilityLabel={formatMessage({ id: 'account.signing-out', defaultMessage: 'Signing out' })}
    >
      <Modal.Row style={styles.box}>
        <LoadingAnimation size="small" />
      </Modal.Row>
      {isVisible && <SignOutFrame closeModal={closeModal} />}
    </Modal>
  );
}

const source = { uri: getAzureAuthEmbeddedFrameLogoutUrl() };

const allowedHosts = [config.tenantHost];

/** If the provider's page gives no sign within this time, the sign-out there has failed. */
const LONGEST_SIGN_OUT_MS = 15_000;

/** Ends the identity provider's session before the app's. Otherwise, the next sign-in would ask for no password. */
function SignOutFrame({ closeModal }: Pick<EmbeddedModalProps, 'closeModal'>) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { replace } = useNoticeBannersStackContext();
  const signOutOfApp = useSignOutOfApp();
  const isSettled = useRef(false);

  async function settle(hasSucceeded: boolean): Promise<void> {
    if (isSettled.current) return;
    isSettled.current = true;
    if (hasSucceeded) {
      track('azure-ad.logout.success');
      await signOutOfApp();
    } else {
      track('azure-ad.logout.failure');
      const text = formatMessage({
        id: 'account.sign-out.failure',
        defaultMessage: 'Logging out failed. Please try again.',
      });
      replace({ id: SIGN_OUT_FAILURE_ID, text, palette: 'caution' });
    }
    closeModal();
  }

  const giveUp = useEffectEvent(() => settle(false));
  useEffect(() => {
    const timer = setTimeout(giveUp, LONGEST_SIGN_OUT_MS);
    return () => clearTimeout(timer);
  }, []);

  const handleMessage = ({ nativeEvent }: HostedFrameMessageEvent) => {
    const type = readMessageType(nativeEvent.data);
    if (type === 'LOGOUT_SUCCESS' || type === 'LOGOUT_ERROR') settle(type === 'LOGOUT_SUCCESS');
  };

  return (
    <HostedFrame
      frameId="azure-auth-sign-out-frame"
      source={source}
      allowedHosts={allowedHosts}
      frameHeight={0}
      onMessage={handleMessage}
      style={styles.unseen}
      containerStyle={styles.unseen}
    />
  );
}

function readMessageType(data: string): unknown {
  try {
    return Object(JSON.parse(data)).type;
  } catch {
    return undefined;
  }
}

const styles = StyleSheet.create({
  box: { minHeight: 160 },
  // Some browsers don't load a frame without any height.
  unseen: { height: 1, opacity: 0 },
});
