import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, StyleSheet } from 'react-native';

import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';
import { useCustomer } from '@/domain/customer/customer';
import { useLaunchDarkly } from '@/domain/flags/OrderLaunchDarklyProvider';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { focusRing } from '@/plinth/theme/focusRing';
import { Modal } from '@/ui/modal/Modal';

import { FeatureFlagSwitcher } from './FeatureFlagSwitcher';

const log = logger.extend('DEBUG_MENU');

logger.enable('DEBUG_MENU');

const TAPS_TO_OPEN = 5;

/** The app's version. For customers with permission, five taps on it open the debug menu. */
export function DebugMenuTrigger() {
  const { track } = useTelemetry();
  const { customer, isCustomerLoaded } = useCustomer();
  const isEnabled = useFeatureFlag('permanent-debug-menu-enabled');
  const hasOverrides = Object.keys(useLaunchDarkly().flagOverrides).length > 0;
  const [taps, setTaps] = useState(0);
  const [isVisible, setIsVisible] = useState(false);

  const version = (
    <BodyText size={5} bold={isEnabled && hasOverrides}>
      {`v${getAppVersion()}`}
    </BodyText>
  );
  if (!isEnabled) return version;

  const tap = () => {
    setTaps(taps + 1);
    if (taps + 1 < TAPS_TO_OPEN) return;
    const visitor = { email: customer.email ?? '', isLoggedIn: isCustomerLoaded };
    log.warn('DEBUG_MENU_OPENED', visitor);
    track('debug-menu.view', visitor);
    setIsVisible(true);
  };
  return (
    <>
      <Pressable
        role="button"
        aria-label="Debug Menu"
        disabled={isVisible}
        onPress={tap}
        style={[styles.trigger, focusRing, taps >= TAPS_TO_OPEN - 1 && styles.ready]}
      >
        {version}
      </Pressable>
      <DebugMenuModal visible={isVisible} onRequestClose={() => setIsVisible(false)} />
    </>
  );
}

function DebugMenuModal({ visible, onRequestClose }: { visible: boolean; onRequestClose: () => void }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const canOverride = useFeatureFlag('permanent-feature-flag-overrides-enabled');
  const title = formatMessage({ id: '1VpRWS', defaultMessage: 'Debug menu' });
  return (
    <Modal
      visible={visible}
      size={isXS ? 'full' : 'large'}
      fitHeight={isXS}
      accessibilityLabel={title}
      {...getIosModalPresentationConfig()}
      onRequestClose={onRequestClose}
    >
      <Modal.Header
        accessibilityLabel={formatMessage({ id: 'gUXLdI', defaultMessage: 'Close debug menu' })}
        onClose={onRequestClose}
      >
        {title}
      </Modal.Header>
      {canOverride && <FeatureFlagSwitcher />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  trigger: {
    alignSelf: 'flex-start',
    minWidth: 44,
    minHeight: 44,
    justifyContent: 'center',
    borderRadius: theme.radius.small,
  },
  ready: { backgroundColor: theme.colors.SWEET_CORN },
});
