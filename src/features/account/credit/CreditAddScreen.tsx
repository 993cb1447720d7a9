import { useNavigation } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { usePromoCode } from '@/domain/promo-codes/promoCodes';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { ScrollViewWithHeaderTitle } from '@/plinth/headers';
import { IconLink } from '@/plinth/icons';
import { Modal } from '@/plinth/modals';
import { QRCodeScanner } from '@/plinth/scanner';
import { DisplayText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';
import { TransparentModal } from '@/ui/modal/TransparentModal';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

import { AccountScreenTitle } from '../AccountPage';
import { CreditOverviewPromoCodeForm } from './CreditOverviewPromoCodeForm';

const closeLabel = { id: 'creditAddClose', defaultMessage: 'Close' } as const;

/** The field for a code. On phones it has its own screen. */
export function CreditAddScreen() {
  return (
    <SignedInOnly>
      <CreditAdd />
    </SignedInOnly>
  );
}

function CreditAdd() {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { track } = useTelemetry();
  const navigateBack = useNavigateBack();
  const promoCode = usePromoCode();
  const [isScanning, setIsScanning] = useState(false);
  useTrackEffect('payment_credit.view_promo_code');
  useCreditAddHeader({ isShown: !isScanning, onClose: navigateBack });

  const title = formatMessage({ id: 'accountScanToPayEnterPromoCode', defaultMessage: 'Enter promo code' });
  const openScanner = () => {
    track('payment_credit.camera_opened');
    setIsScanning(true);
  };
  const takeCode = (code: string) => {
    promoCode.setPromoCode(code);
    setIsScanning(false);
  };

  return (
    <TransparentModal accessibilityLabel={title} size={isXS ? 'full' : 'small'} disableAnimation onClose={navigateBack}>
      {isScanning ? (
        <Scanner onPromoCodeScanned={takeCode} handleHideScanner={() => setIsScanning(false)} />
      ) : (
        <>
          {/* On phones, the close button is in the header. */}
          {!isXS && <Modal.FloatingCloseBtn palette="muted" onPress={() => navigateBack()} />}
          <ScrollViewWithHeaderTitle
            testID="account.gift-code.root.container"
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.form}
          >
            <Modal.Row>
              <AccountScreenTitle title={title} />
              <CreditOverviewPromoCodeForm state={promoCode} buttonPlacement="bottom" handleShowScanner={openScanner} />
            </Modal.Row>
          </ScrollViewWithHeaderTitle>
        </>
      )}
    </TransparentModal>
  );
}

/** Shows the close button in the header on phones. The header is hidden while it would cover the camera's picture. */
function useCreditAddHeader({ isShown, onClose }: { isShown: boolean; onClose: () => void }): void {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const headerRight = useHeaderRight({
    items: [
      {
        key: 'account.gift-code.header.close-btn',
        icon: 'IconClose',
        accessibilityLabel: formatMessage(closeLabel),
        onPress: onClose,
      },
    ],
  });
  useLayoutEffect(() => {
    // On wider screens, this dialog lies over the page from which it was opened.
    navigation.setOptions({ headerShown: isShown, headerRight, contentStyle: CONTENT_WITHOUT_BG_STYLES });
  }, [navigation, isShown, headerRight]);
}

interface ScannerProps {
  onPromoCodeScanned: (code: string) => void;
  handleHideScanner: () => void;
}

function Scanner({ onPromoCodeScanned, handleHideScanner }: ScannerProps) {
  const { formatMessage } = useIntl();
  const [isCameraGranted, setIsCameraGranted] = useState(false);
  return (
    <View style={styles.scanner}>
      <View style={styles.camera}>
        <QRCodeScanner onRequestPermissionResponse={setIsCameraGranted} onScanSuccess={onPromoCodeScanned} />
        <IconLink
          name="IconClose"
          iconSize={24}
          color={theme.colors.WHITE}
          testID="qr-code.scanner.close"
          accessibilityLabel={formatMessage(closeLabel)}
          onPress={() => handleHideScanner()}
          style={styles.close}
        />
      </View>
      <Modal.Row style={styles.panel}>
        <DisplayText size={4}>
          {isCameraGranted
            ? formatMessage({
                id: 'accountScanToPayScanGiftCodeMessage',
                defaultMessage: 'Align QR code in the box above & hold steady.',
              })
            : formatMessage({
                id: 'accountScanToPayScanGiftCodeCameraPermissionMessage',
                defaultMessage: 'Refer to your device’s system settings to enable camera permissions.',
              })}
        </DisplayText>
        <Button size="large" width="100%" onPress={() => handleHideScanner()}>
          {formatMessage({ id: 'creditAddCancel', defaultMessage: 'Cancel' })}
        </Button>
      </Modal.Row>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingVertical: theme.spacing[6] },
  scanner: { flexGrow: 1, minHeight: 480, backgroundColor: theme.colors.BLACK },
  camera: { flex: 1 },
  close: { position: 'absolute', top: theme.spacing[10], right: theme.spacing[4] },
  panel: { gap: theme.spacing[6], paddingVertical: theme.spacing[8], backgroundColor: theme.colors.APP_BACKGROUND },
});
