import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { WantedTime } from '@/domain/bag/wantedTimes';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { HighlightWords } from '@/plinth/links';
import { BodyText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { formatWantedTime } from './wantedTimeTexts';

interface BagWarningModalProps {
  visible: boolean;
  children: ReactNode;
  onClose: () => void;
}

export function BagWarningModal({ visible, children, onClose }: BagWarningModalProps) {
  const { formatMessage } = useIntl();
  return (
    <Modal
      visible={visible}
      size="small"
      withSafeAreaView={false}
      accessibilityLabel={formatMessage({ id: 'JiSssa', defaultMessage: 'Bag warning' })}
      onRequestClose={onClose}
    >
      {children}
    </Modal>
  );
}

interface BagWarningProps {
  message: string;
  cta: string;
  accessibilityLabel: string;
  closeAccessibilityLabel: string;
  onClose: () => void;
  /** Is called in addition to closing the warning. */
  onPress?: () => void;
}

export function BagWarning({
  message,
  cta,
  accessibilityLabel,
  closeAccessibilityLabel,
  onClose,
  onPress = onClose,
}: BagWarningProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.body, { paddingBottom: bottom + theme.spacing[6] }]}>
      <IconLink
        name="IconClose"
        palette="muted"
        width={theme.spacing[10]}
        height={theme.spacing[10]}
        accessibilityLabel={closeAccessibilityLabel}
        onPress={() => onClose()}
        style={styles.close}
      />
      <BodyText sizeMatch={['24']} style={styles.message}>
        {message}
      </BodyText>
      <Button
        size="large-wide"
        palette="primaryOutline"
        accessibilityLabel={accessibilityLabel}
        onPress={() => onPress()}
      >
        {cta}
      </Button>
    </View>
  );
}

export function BagFutureDateWarning({ onClose }: { onClose: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <BagWarning
      message={formatMessage({
        id: 'L7XCkM',
        defaultMessage: 'Heads up! This order is scheduled for a future date.',
      })}
      cta={formatMessage({ id: 'BcteQb', defaultMessage: 'Got it' })}
      accessibilityLabel={formatMessage({
        id: 'tzK0Pn',
        defaultMessage: 'Confirm that order is scheduled for a future date.',
      })}
      closeAccessibilityLabel={formatMessage({
        id: 'MRrrDz',
        defaultMessage: 'Dismiss dialog confirming that order is scheduled for a future date.',
      })}
      onClose={onClose}
    />
  );
}

export function BagNextDayOrderWarning({ message, onClose }: { message: string; onClose: () => void }) {
  const { formatMessage } = useIntl();
  const cta = formatMessage({ id: 'tCmGti', defaultMessage: 'Got it' });
  return (
    <BagWarning
      message={message}
      cta={cta}
      accessibilityLabel={formatMessage({ id: 'qNC8fe', defaultMessage: 'Confirm future time' })}
      closeAccessibilityLabel={cta}
      onClose={onClose}
    />
  );
}

const rewardMessages = {
  close: { id: '5wqDhX', defaultMessage: 'Close' },
  gotIt: { id: '62GKkR', defaultMessage: 'Got it' },
  gotItLabel: { id: 'Kac380', defaultMessage: 'Confirm reward warning' },
  viewMenu: { id: '3F1+fP', defaultMessage: 'View menu' },
  viewMenuLabel: { id: 'UAwoyT', defaultMessage: 'Confirm reward warning and view menu' },
};

interface BagRewardWarningProps {
  message: string;
  /** Whether the reward needs a dish that isn't in the bag. */
  isRewardMissingSku: boolean;
  onClose: () => void;
  onViewMenu: () => void;
}

/** Why a reward can't be used with this order, and what to do about it. */
export function BagRewardWarning({ message, isRewardMissingSku, onClose, onViewMenu }: BagRewardWarningProps) {
  const { formatMessage } = useIntl();
  return (
    <BagWarning
      message={message}
      cta={formatMessage(isRewardMissingSku ? rewardMessages.viewMenu : rewardMessages.gotIt)}
      accessibilityLabel={formatMessage(isRewardMissingSku ? rewardMessages.viewMenuLabel : rewardMessages.gotItLabel)}
      closeAccessibilityLabel={formatMessage(rewardMessages.close)}
      onClose={onClose}
      onPress={isRewardMissingSku ? onViewMenu : onClose}
    />
  );
}

interface BagTimeslotUnavailableWarningProps {
  /** The text may contain "{current}" and "{previous}" for the two times. */
  message: string;
  wantedTime?: WantedTime;
  previousWantedTime?: WantedTime;
  continueCta: string;
  backCta: string;
  onContinue: () => void;
  onBack: () => void;
}

export function BagTimeslotUnavailableWarning({
  message,
  wantedTime,
  previousWantedTime,
  continueCta,
  backCta,
  onContinue,
  onBack,
}: BagTimeslotUnavailableWarningProps) {
  const { track } = useTelemetry();
  const { bottom } = useSafeAreaInsets();
  useTrackEffect('bag.timeslot-unavailable.view');

  const current = formatWantedTime(wantedTime);
  const previous = formatWantedTime(previousWantedTime);
  return (
    <View style={[styles.body, styles.spacious, { paddingBottom: bottom + theme.spacing[6] }]}>
      <HighlightWords
        sizeMatch={['24']}
        text={message.replace('{previous}', previous).replace('{current}', current)}
        highlights={[current, previous]}
        style={styles.message}
      />
      <View style={styles.choices}>
        <Button
          size="large-wide"
          onPress={() => {
            track('bag.timeslot-unavailable.continue.pressed');
            onContinue();
          }}
        >
          {continueCta}
        </Button>
        <Button
          size="large-wide"
          palette="primaryOutline"
          onPress={() => {
            track('bag.timeslot-unavailable.back.pressed');
            onBack();
          }}
        >
          {backCta}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    gap: theme.spacing[6],
    paddingTop: theme.spacing[4],
    paddingHorizontal: theme.spacing[6],
  },
  spacious: { paddingTop: theme.spacing[10] },
  close: { alignSelf: 'flex-end' },
  message: { textAlign: 'center' },
  choices: { alignSelf: 'stretch', gap: theme.spacing[4] },
});
