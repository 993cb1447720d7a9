import { useIntl } from 'react-intl';

import { BagWarning } from '../BagWarnings';

const messages = {
  close: { id: '5wqDhX', defaultMessage: 'Close' },
  gotIt: { id: '62GKkR', defaultMessage: 'Got it' },
  gotItLabel: { id: 'Kac380', defaultMessage: 'Confirm reward warning' },
  viewMenu: { id: '3F1+fP', defaultMessage: 'View menu' },
  viewMenuLabel: { id: 'UAwoyT', defaultMessage: 'Confirm reward warning and view menu' },
};

interface BagRewardWarningProps {
  message: string;
  /** The reward is for a dish that the menu has. */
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
      cta={formatMessage(isRewardMissingSku ? messages.viewMenu : messages.gotIt)}
      accessibilityLabel={formatMessage(isRewardMissingSku ? messages.viewMenuLabel : messages.gotItLabel)}
      closeAccessibilityLabel={formatMessage(messages.close)}
      onClose={onClose}
      onPress={isRewardMissingSku ? onViewMenu : onClose}
    />
  );
}
